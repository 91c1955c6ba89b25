import { localFiles } from '@/platform/localFiles';
import { type PickedFile, uploadFile } from '../uploadFile';
import type { DrawingUploadResult } from './canvasProps';

/**
 * Uploads a drawing. Deletes the local file afterwards, even if the upload has failed, because a retry creates a new
 * file.
 */
export async function uploadDrawingFile(file: PickedFile): Promise<DrawingUploadResult> {
  try {
    const url = await uploadFile({ name: 'drawing.png', mimeType: 'image/png', ...file });
    return { type: 'success', url };
  } finally {
    localFiles.delete(file.uri).catch(() => {}); // if this fails, the system clears the cache eventually
  }
}
