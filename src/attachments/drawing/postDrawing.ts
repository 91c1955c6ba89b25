import { localFiles } from '@/platform/localFiles';
import { type PickedFile, uploadFile } from '../uploadFile';
import type { UploadedDrawing } from './canvasEngine';

/** Uploads the PNG file that a drawing was written to. The strokes stay, for another try that writes it anew. */
export async function postDrawing(file: PickedFile): Promise<UploadedDrawing> {
  try {
    const url = await uploadFile({ name: 'drawing.png', mimeType: 'image/png', ...file });
    return { type: 'success', url };
  } finally {
    localFiles.delete(file.uri).catch(() => {}); // else the system clears it away one day
  }
}
