import { NoAnswer } from '@/core/failureText';
import { formFileInPlace } from '@/platform/localFiles';
import { postForm } from '@/platform/postForm';
import { compositeProgress } from './compositeProgress';
import { getUploadAttributes, type UploadAttributes, uploadedUrlIn } from './uploadAttributes';
import type { UploadFile, UploadTask } from './uploadTask';

/** Sends the file whole, in one form. Completes with its address on the service. */
export async function uploadNonResumably(
  task: UploadTask,
  knownAttributes?: UploadAttributes,
): Promise<string> {
  const { file, signal, onProgress } = task;
  const report = compositeProgress({ attributes: 1, form: 20 }, onProgress);
  const attributes = knownAttributes ?? (await getUploadAttributes(task, false));
  if (!attributes.url) throw new Error('The service names no place for a form');
  report('attributes', 1);

  const form = await formOf(file, attributes);
  let answer: string;
  try {
    const onSent = (sent: number) => report('form', sent);
    answer = await postForm(attributes.url, form, { signal, onProgress: onSent });
  } catch (error) {
    throw signal.aborted ? error : new NoAnswer('unreachable', error);
  }
  const uploadedUrl = uploadedUrlIn(readJson(answer));
  report('form', 1);
  return uploadedUrl;
}

function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    throw new NoAnswer('unreadable', error);
  }
}

async function formOf(file: UploadFile, { fields }: UploadAttributes): Promise<FormData> {
  const name = inferFileName(file.name);
  const { key, ...others } = fields;
  const form = new FormData();
  // The receiver reads the fields in this order, and the file last.
  for (const [field, value] of Object.entries(others)) form.append(field, String(value));
  form.append('key', `${key}/${name}`);
  form.append('Content-Type', file.type);
  form.append('file_size', String(file.size));
  form.append('title', file.name);
  form.append('file', await formFileInPlace(file.uri, name, file.type));
  return form;
}

/** The name under which the file is stored: its only dot stands before the ending. */
export function inferFileName(name: string): string {
  const pieces = name.split('.');
  if (pieces.length === 1) return name;
  const ending = pieces.pop();
  return pieces.join('_') + (ending && `.${ending}`);
}
