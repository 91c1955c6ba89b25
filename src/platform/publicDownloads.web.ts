import type { SaveToDownloadsOptions } from './downloadOptions';
import { downloadFile } from './downloads.web';
import { saveInBrowser } from './saveInBrowser';

export async function saveToDownloads(
  address: string,
  name: string,
  { headers }: SaveToDownloadsOptions,
): Promise<string> {
  const location = await downloadFile(address, name, { headers });
  saveInBrowser(location, name);
  return location;
}
