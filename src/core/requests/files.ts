import { localFiles } from '@/platform/localFiles';

/** Returns a file name that is safe to upload: only letters, digits and "_", with the original extension. */
export function sanitizeFileName(name: string): string {
  const [stem, ...rest] = name.split('.');
  if (rest.length === 0) return 'corkel_upload';
  return `${stem?.replace(/[^a-z\d]/gi, '_') || 'corkel_upload'}.${rest.at(-1)}`;
}

export const removeFilePrefix = <Uri extends string | null | undefined>(uri: Uri) =>
  (uri && uri.replace('file://', '')) as Uri;

export async function getFileName(uri?: string | null): Promise<string | { error: unknown }> {
  if (!uri) return { error: 'Url is missing' };
  try {
    return await localFiles.name(uri);
  } catch (error) {
    return { error };
  }
}

export const getFileSize = (uri: string) => localFiles.size(uri);
export const deleteTempFiles = (uri: string) => localFiles.delete(uri);
