import type { DownloadOptions } from './downloadOptions';

/**
 * Downloads a file into memory. Returns its "blob:" URL, followed by "#" and the file's name, because the URL alone
 * doesn't contain the name.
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
