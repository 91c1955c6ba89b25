import { NoResponseError } from '@/core/failureText';
import { createFileReference } from '@/platform/localFiles';
import { postForm } from '@/platform/postForm';
import { createProgressReporter } from './createProgressReporter';
import { getUploadAttributes, type UploadAttributes, getUploadedUrl } from './uploadAttributes';
import type { UploadFile, UploadTask } from './uploadTask';

/** Uploads the whole file in a single request. Resolves to the file's URL. */
export async function uploadNonResumably(
  task: UploadTask,
  knownAttributes?: UploadAttributes,
): Promise<string> {
  const { file, signal, onProgress } = task;
  const report = createProgressReporter({ attributes: 1, form: 20 }, onProgress);
  const attributes = knownAttributes ?? (await getUploadAttributes(task, false));
  if (!attributes.url) throw new Error('The service returned no URL for the upload form');
  report('attributes', 1);

  const form = await formOf(file, attributes);
  let responseText: string;
  try {
    const onSent = (sent: number) => report('form', sent);
    responseText = await postForm(attributes.url, form, { signal, onProgress: onSent });
  } catch (error) {
    throw signal.aborted ? error : new NoResponseError('unreachable', error);
  }
  const uploadedUrl = getUploadedUrl(readJson(responseText));
  report('form', 1);
  return uploadedUrl;
}

function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    throw new NoResponseError('unreadable', error);
  }
}

async function formOf(file: UploadFile, { fields }: UploadAttributes): Promise<FormData> {
  const name = inferFileName(file.name);
  const { key, ...others } = fields;
  const form = new FormData();
  // The storage expects the fields in this order, with the file last.
  for (const [field, value] of Object.entries(others)) form.append(field, String(value));
  form.append('key', `${key}/${name}`);
  form.append('Content-Type', file.type);
  form.append('file_size', String(file.size));
  form.append('title', file.name);
  form.append('file', await createFileReference(file.uri, name, file.type));
  return form;
}

/** Replaces all dots with underscores, except the one before the extension. */
export function inferFileName(name: string): string {
  const pieces = name.split('.');
  if (pieces.length === 1) return name;
  const extension = pieces.pop();
  return pieces.join('_') + (extension && `.${extension}`);
}
