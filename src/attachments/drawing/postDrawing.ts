import { RequestClass } from '@/core/requests/RequestClass';
import type { UploadDescription } from '@/core/requests/uploads';
import type { UploadedDrawing } from './canvasEngine';

/** Uploads the picture, and fails unless the service tells where it is. */
export async function postDrawing(file: UploadDescription): Promise<UploadedDrawing> {
  const answer: unknown = await RequestClass.multiPartPost(file, file.fileSize);
  if (answer instanceof Error) throw answer;
  const { url, error } = Object(answer) as { url?: unknown; error?: unknown };
  if (typeof url === 'string' && url) return { type: 'success', url };
  throw new Error(typeof error === 'string' ? error : 'Invalid upload result');
}
