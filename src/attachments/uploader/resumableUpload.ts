import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { NoResponseError } from '@/core/failureText';
import { localFiles } from '@/platform/localFiles';
import { createProgressReporter } from './createProgressReporter';
import { uploadNonResumably } from './nonResumableUpload';
import { getUploadAttributes, type UploadAttributes, getUploadedUrl } from './uploadAttributes';
import { UploadSession } from './UploadSession';
import type { UploadTask } from './uploadTask';

/** Uploads the file in chunks, or in a single request if that fails. Resolves to the file's URL. */
export async function uploadResumably(task: UploadTask): Promise<string> {
  const { file, resumeData, signal } = task;
  if (file.size === 0) return uploadNonResumably(task);
  const attributes = resumeData.session?.attributes ?? (await getUploadAttributes(task, true));
  if (!attributes.resumable) return uploadNonResumably(task, attributes);
  try {
    return await uploadInChunks(task, attributes);
  } catch (error) {
    if (signal.aborted) throw error;
    console.warn('[Uploader] Uploading the file in one piece, because its chunks failed:', error);
    // If the connection was lost, keep the session. The single request will fail too, but the next attempt can continue
    // with the remaining chunks.
    if (!(error instanceof NoResponseError)) resumeData.session = undefined;
    return uploadNonResumably(task);
  }
}

async function uploadInChunks(task: UploadTask, attributes: UploadAttributes): Promise<string> {
  const { file, options, resumeData, signal, onProgress } = task;
  const shares = { attributes: 1, session: 1, chunks: 20, completion: 1 };
  const report = createProgressReporter(shares, onProgress);
  report('attributes', 1);
  const url = resumeData.session?.url ?? (await fetchUploadUrl(task, attributes));
  const session = (resumeData.session ??= { attributes, url, offset: 0 });
  report('session', 1);

  const content = await localFiles.open(file.uri);
  try {
    const { chunkSize } = options;
    const upload = new UploadSession({ url, file, content, chunkSize, signal });
    await upload.send(session.offset, (offset) => {
      session.offset = offset;
      report('chunks', offset / file.size);
    });
  } finally {
    content.close();
  }

  const uploadedUrl = await markAsComplete(attributes, signal);
  report('completion', 1);
  return uploadedUrl;
}

function fetchUploadUrl({ file, signal }: UploadTask, { signed_init_url }: UploadAttributes) {
  if (!signed_init_url) throw new Error('The service returned no URL for uploading chunks');
  const headers = { 'Content-Type': file.type, 'x-goog-resumable': 'start' };
  return fetchAndRead(signed_init_url, { method: 'POST', headers, signal }, (reply) => {
    const location = reply.headers.get('Location');
    if (!location) throw new Error(`Invalid Location header: ${location}`);
    return location;
  });
}

const returnedFields = ['max_file_size', 'postback_url', 'uploader_id', 'uploaded_url'];

async function markAsComplete({ fields }: UploadAttributes, signal: AbortSignal) {
  const returned = returnedFields.filter((name) => name in fields);
  const body = Object.fromEntries(returned.map((name) => [name, fields[name]]));
  const request = {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    body: JSON.stringify({ completeResumable: true, ...body }),
    signal,
  };
  const completionUrl = String(fields.completion_url);
  return getUploadedUrl(await fetchAndRead(completionUrl, request, (reply) => reply.json()));
}
