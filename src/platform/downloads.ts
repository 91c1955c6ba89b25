import { Directory, File, Paths } from 'expo-file-system';
import BlobUtil from 'react-native-blob-util';
import { isAndroid } from './device';
import type { DownloadOptions } from './downloadOptions';
import { androidLevel } from './permissions';
import { reach } from './reach';

// Away from what the app itself keeps: whoever offers a file also names it, and must replace nothing.
const folder = new Directory(Paths.document, 'downloads');

/** Keeps a file of the web on the device, and tells where. */
export async function downloadFile(
  address: string,
  name: string,
  { headers, signal, progressListener }: DownloadOptions = {},
): Promise<string> {
  folder.create({ intermediates: true, idempotent: true });
  const file = await File.downloadFileAsync(reach(address), new File(folder, name), {
    idempotent: true,
    headers,
    signal,
    onProgress: ({ bytesWritten, totalBytes }) => progressListener?.(bytesWritten, totalBytes),
  });
  return file.uri;
}

type PublicDownload = { headers: Record<string, string>; description: string };

/** The same where the person finds it: Android has a folder for that, and tells when the file is there. */
export async function downloadForPerson(
  address: string,
  name: string,
  { headers, description }: PublicDownload,
): Promise<string> {
  if (!isAndroid) return downloadFile(address, name, { headers });
  const addAndroidDownloads = {
    useDownloadManager: true,
    notification: true,
    title: name,
    description,
    ...(androidLevel >= 29 ? { storeInDownloads: true } : { path: await freePath(name) }),
  };
  const { fetch } = BlobUtil.config({ addAndroidDownloads });
  // Its native half takes no missing body.
  return (await fetch('GET', reach(address), headers, '')).path();
}

/** Older systems put a number behind a name that is taken, but go on telling the old file. */
async function freePath(name: string): Promise<string> {
  const { exists, dirs } = BlobUtil.fs;
  let path = `${dirs.LegacyDownloadDir}/${name}`;
  for (let number = 2; await exists(path); number += 1) {
    path = `${dirs.LegacyDownloadDir}/${number} ${name}`;
  }
  return path;
}
