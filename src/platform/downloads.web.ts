import type { DownloadOptions } from './downloadOptions';

/** The file stays in memory. Its name follows the address, since a "blob:" address has none. */
export async function downloadFile(
  address: string,
  name: string,
  { headers, signal, progressListener }: DownloadOptions = {},
): Promise<string> {
  const response = await fetch(address, { headers, signal });
  if (!response.ok) throw new Error(`The file is not there: ${response.status}`);
  const file = await response.blob();
  progressListener?.(file.size, file.size);
  return `${URL.createObjectURL(file)}#${name}`;
}
