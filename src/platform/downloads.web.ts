import type { DownloadOptions } from './downloadOptions';
import { saveInBrowser } from './saveInBrowser';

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

export async function downloadForPerson(
  address: string,
  name: string,
  { headers }: { headers: Record<string, string>; description: string },
): Promise<string> {
  const location = await downloadFile(address, name, { headers });
  saveInBrowser(location, name);
  return location;
}
