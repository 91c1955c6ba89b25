/*
 * Uploads a file in two steps: `/uploads/start` supplies an address and form fields, and the file
 * is then sent to that address. Files from `largeUploadSize` upwards go to `MultipartRequest` if
 * the platform supports it, and the others are posted as a form through `fetchAndRead`. Both ways
 * append the file's name to the `key` they were given. A missing form, name or content doesn't
 * reject but resolves with null or an `error`, whereas a failed post of the form does reject.
 */
import { __ } from '@/i18n/runtime';
import { createFormDataFile } from '@/platform/localFiles';
import { fetchAndRead } from '../connection/fetchAndRead';
import { isServiceUrl } from '../connection/getAllowedHeaders';
import { Refusal } from '../refusal';
import { showMessage } from './alerts';
import { getFileName, sanitizeFileName } from './files';
import { getAppSlice, headers } from './hostAndHeaders';
import { get, withCallback, type ResultCallback } from './json';
import { canUploadNatively, MultipartRequest } from './MultipartRequest';

/** A file that the user has picked, drawn or shared. Its content is in `data`, or in the file at `origURL` or `uri`. */
export type UploadDescription = {
  name?: string | null;
  fileName?: string | null;
  path?: string | null;
  uri?: string | null;
  origURL?: string | null;
  /** Encoded as base64. */
  data?: string | null;
  contentType?: string | null;
  fileSize?: number | null;
};

/**
 * The expected reply to `/uploads/start`. An error reply can take its place, so `fields` has to be
 * checked before use.
 */
type UploadStart = {
  url: string;
  fields: Record<'uploader_id' | 'app_id' | 'transcode' | 'max_file_size' | 'key', unknown>;
};

const largeUploadSize = 75 * 1024 * 1024;

/**
 * A resolved upload can still carry an `error`, so a fulfilled promise alone doesn't mean success.
 */
type Outcome = { url?: string; error?: unknown; [key: string]: unknown };

/**
 * Uploads a file and resolves with the response, whose `url` is the file's URL. Resolves with null if the upload
 * couldn't start, and with an `error` if the file has no name or content.
 */
export async function multiPartPost(
  file: UploadDescription,
  size?: number | null,
  callback?: ResultCallback<Outcome | null>,
  onProgress?: (progress: number) => void,
): Promise<Outcome | null> {
  // A size of 0 or null falls back to the file's own size. If that is unknown too, the size is 0
  // and the form is used.
  const fileSize = size || file.fileSize || 0;
  if (canUploadNatively && fileSize >= largeUploadSize) {
    return multiPartPostIOS(file, fileSize, callback, onProgress);
  }
  return withCallback(callback, postForm(file, fileSize));
}

async function postForm(file: UploadDescription, size: number): Promise<Outcome | null> {
  let start: UploadStart;
  try {
    start = await get('/uploads/start');
  } catch (error) {
    console.warn('[Request] multi-part-post error:', error);
    return null;
  }
  // `get` also resolves with error bodies, so a refusal by the service shows up here as a reply
  // without `fields`.
  if (!start.fields) {
    console.warn('[Request] multi-part-post error: no form fields');
    void showMessage(
      __('Sorry, an unknown error occurred while trying to upload...\n\n(Code 100)'),
    );
    return null;
  }
  const name = await getUploadName(file);
  if (!name) return { error: 'Local file name is missing' };
  // Base64 content takes precedence and is decoded to bytes. Otherwise `createFormDataFile` gets
  // the URI in place of the bytes.
  const bytes = file.data ? decodeBase64(file.data) : file.origURL || file.uri;
  if (!bytes) {
    console.warn('[Request] Could load fileData...');
    return { error: 'no file data found...' };
  }

  try {
    const safeName = sanitizeFileName(name);
    const { uploader_id, app_id, transcode, max_file_size, key } = start.fields;
    const form = new FormData();
    // The upload host expects the fields in this order, with the file last.
    form.append('uploader_id', String(uploader_id));
    form.append('app_id', String(app_id));
    form.append('transcode', String(transcode));
    form.append('max_file_size', String(max_file_size));
    // With the key `a/b` and the file `my drawing.v2.png`, this sends `a/b/my_drawing.png`.
    form.append('key', `${key}/${safeName}`);
    form.append('file_size', String(size));
    form.append(safeName, await createFormDataFile(bytes, safeName, file.contentType ?? undefined));
    // `headers()` includes the token whatever the host. `fetchAndRead` leaves it out for a foreign
    // host, as the tests check.
    const request = {
      method: 'POST',
      headers: {
        ...headers(),
        'Content-Type': 'multipart/form-data',
        'Transfer-Encoding': 'Chunked',
      },
      body: form,
      timeLimit: null,
    };
    return await fetchAndRead(start.url, request, parseFetchBlobResponse);
  } catch (error) {
    console.warn('[Request] Multi-part post error:', error);
    throw error;
  }
}

/** Uploads a file with the native module, because the file is too large to read in JavaScript. */
export async function multiPartPostIOS(
  file: UploadDescription,
  size: number,
  callback?: ResultCallback<Outcome | null>,
  onProgress?: (progress: number) => void,
): Promise<Outcome | null> {
  return withCallback(callback, postNatively(file, size, onProgress));
}

async function postNatively(
  file: UploadDescription,
  size: number,
  onProgress?: (progress: number) => void,
): Promise<Outcome | null> {
  let start: UploadStart;
  try {
    start = await get('/uploads/start');
    // Thrown inside the `try`, so a reply without a form ends like a failed request, with an alert
    // and null.
    if (!start.fields) throw new Error('Missing property `fields` in response');
  } catch (error) {
    console.warn('[Request] multiPartPostIOS error:', error);
    void showMessage(
      __('Sorry, an unknown error occurred while trying to upload...\n\n(Code 101)'),
    );
    return null;
  }
  const name = await getUploadName(file);
  if (!name) return { error: 'Local file name is missing' };
  // This upload bypasses `fetchAndRead`, so the token has to be withheld here: a host outside the
  // service gets an empty string.
  const upload = {
    uri: file.uri,
    url: start.url,
    token: (isServiceUrl(start.url) && getAppSlice().token) || '',
    body: { ...start.fields, key: `${start.fields.key}/${name}`, file_size: size },
    content: 'multipart/form-data',
    name,
    size,
  };
  // The end callback is the promise's `resolve`, so a failure that the module reports through it
  // arrives as an outcome, not as a rejection.
  return new Promise((resolve) => MultipartRequest.upload(upload, resolve, onProgress));
}

async function getUploadName(file: UploadDescription): Promise<string | undefined> {
  // `getFileName` reports a failure as an object, hence the type check below: such a result counts
  // as no name. `path` is the last resort, where `/tmp/a.png` gives `a.png`.
  const name = file.name || file.fileName || (file.uri && (await getFileName(file.uri)));
  if (name) return typeof name === 'string' ? name : undefined;
  return file.path?.split('/').pop();
}

/**
 * `atob` returns one character per byte, with codes from 0 to 255, so each code fits an array
 * element.
 */
const decodeBase64 = (text: string) =>
  Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

export async function parseFetchBlobResponse(reply?: Response | null): Promise<any> {
  const text = await reply?.text();
  // An empty body skips `JSON.parse`, which would throw on it, and so reaches the messages below.
  const value = text && JSON.parse(text);
  if (value) return value;
  if (!reply?.status) throw new Refusal(__('No response from server.'));
  throw new Refusal(__('Upload failed with response status: %{code}', { code: reply.status }));
}
