import { Directory, File, Paths } from 'expo-file-system';
import type { DownloadOptions } from './downloadOptions';
import { reach } from './reach';

// Away from what the app itself keeps: whoever offers a file also names it, and must replace nothing.
const folder = new Directory(Paths.document, 'downloads');

/** Android refuses addresses with letters that browsers take as they are: "trip [1] 100%.jpg". */
const strictAddress = (address: string) =>
  address.replace(/%(?![\da-f]{2})|[^\w\-.~:/?#@!$&'()*+,;=%]/giu, encodeURIComponent);

/** Keeps a file of the web on the device, and tells where. */
export async function downloadFile(
  address: string,
  name: string,
  { headers, signal, progressListener }: DownloadOptions = {},
): Promise<string> {
  folder.create({ intermediates: true, idempotent: true });
  const file = await File.downloadFileAsync(strictAddress(reach(address)), new File(folder, name), {
    idempotent: true,
    headers,
    signal,
    onProgress: ({ bytesWritten, totalBytes }) => progressListener?.(bytesWritten, totalBytes),
  });
  return file.uri;
}
