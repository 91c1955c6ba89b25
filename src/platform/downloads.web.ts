import type { DownloadOptions } from './downloadOptions';

/**
 * Downloads a file into memory and returns its "blob:" URL. Such a URL doesn't contain the file's name, so add it after
 * "#".
 */
export async function downloadFile(
  address: string,
  name: string,
  { headers, signal, progressListener }: DownloadOptions = {},
): Promise<string> {
  const response = await fetch(address, { headers, signal });
  if (!response.ok) throw new Error(`The download failed: ${response.status}`);
  const file = await response.blob();
  progressListener?.(file.size, file.size);
  return `${URL.createObjectURL(file)}#${name}`;
}
