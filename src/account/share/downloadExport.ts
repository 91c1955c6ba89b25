import { requestReadWriteExternalStoragePermission } from '@/attachments/permissions/storagePermission';
import { exchange } from '@/core/connection/exchange';
import { headersFor } from '@/core/connection/headersFor';
import { NoAnswer } from '@/core/failureText';
import { Refusal } from '@/core/refusal';
import { headers } from '@/core/requests/identity';
import { __ } from '@/i18n/runtime';
import { isWebAddress } from '@/platform/linkSchemes';
import { downloadForPerson } from '@/platform/publicDownloads';

const noFile = () => new Refusal('File could not be downloaded.');

/** Saves a finished export among the person's downloads, and tells where. */
export async function downloadExport(address: string, name: string): Promise<string> {
  // The address comes from a page: it must not name one of the app's own files.
  if (!isWebAddress(address)) throw noFile();
  if (!(await requestReadWriteExternalStoragePermission())) throw noFile();
  try {
    const target = await lastAddress(address);
    return await downloadForPerson(target, name, {
      headers: Object.fromEntries(headersFor(target, headers())),
      description: __('File downloaded by download manager.'),
    });
  } catch (error) {
    if (error instanceof NoAnswer) throw error;
    console.warn('[ShareScreen] the download failed:', (error as Error).name);
    throw noFile();
  }
}

/** The system would repeat all headers wherever a redirect leads, so it gets only the end of the road. */
const lastAddress = (address: string) =>
  exchange(address, { method: 'HEAD', headers: headers() }, ({ url }) => url || address);
