import { localFiles } from '@/platform/localFiles';
import { type PickedFile, uploadFile } from '../uploadFile';
import type { UploadedDrawing } from './canvasProps';

/**
 * Uploads the PNG file of a drawing and deletes the file afterwards, even if the upload fails. A retry creates a new
 * file.
 */
export async function uploadDrawingFile(file: PickedFile): Promise<UploadedDrawing> {
  try {
    const url = await uploadFile({ name: 'drawing.png', mimeType: 'image/png', ...file });
    return { type: 'success', url };
  } finally {
    localFiles.delete(file.uri).catch(() => {}); // if this fails, the system clears the cache eventually
  }
}
