import { requestReadWriteExternalStoragePermission } from '@/attachments/permissions/storagePermission';
import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { getAllowedHeaders } from '@/core/connection/getAllowedHeaders';
import { NoResponseError } from '@/core/failureText';
import { Refusal } from '@/core/refusal';
import { headers } from '@/core/requests/hostAndHeaders';
import { __ } from '@/i18n/runtime';
import { isWebAddress } from '@/platform/linkSchemes';
import { saveToDownloads } from '@/platform/publicDownloads';

const createDownloadError = () => new Refusal('File could not be downloaded.');

/** Downloads an exported file to a folder that the user can open, and returns the file's location. */
export async function downloadExport(address: string, name: string): Promise<string> {
  // The URL comes from a web page, so it must not point to one of the app's own files.
  if (!isWebAddress(address)) throw createDownloadError();
  if (!(await requestReadWriteExternalStoragePermission())) throw createDownloadError();
  try {
    const target = await resolveRedirects(address);
    return await saveToDownloads(target, name, {
      headers: Object.fromEntries(getAllowedHeaders(target, headers())),
      description: __('File downloaded by download manager.'),
    });
  } catch (error) {
    if (error instanceof NoResponseError) throw error;
    console.warn('[ShareScreen] the download failed:', (error as Error).name);
    throw createDownloadError();
  }
}

/**
 * Returns the URL that all redirects lead to. The system's downloader mustn't follow them, because it would send the
 * user's token to every host along the way. `fetchAndRead` removes the token before it requests a foreign host.
 */
const resolveRedirects = (address: string) =>
  fetchAndRead(address, { method: 'HEAD', headers: headers() }, ({ url }) => url || address);
