import BlobUtil from 'react-native-blob-util';
import { isAndroid } from './device';
import type { SaveToDownloadsOptions } from './downloadOptions';
import { downloadFile } from './downloads';
import { androidApiLevel } from './permissions';
import { getReachableUrl } from './getReachableUrl';

/**
 * Downloads a file to a folder that the user can open. On Android, this is the system's downloads folder, and a
 * notification shows the progress.
 */
export async function saveToDownloads(
  address: string,
  name: string,
  { headers, description }: SaveToDownloadsOptions,
): Promise<string> {
  if (!isAndroid) return downloadFile(address, name, { headers });
  const addAndroidDownloads = {
    useDownloadManager: true,
    notification: true,
    title: name,
    description,
    ...(androidApiLevel >= 29 ? { storeInDownloads: true } : { path: await getUnusedPath(name) }),
  };
  const { fetch } = BlobUtil.config({ addAndroidDownloads });
  // Pass an empty body, because the native code of react-native-blob-util fails without one.
  return (await fetch('GET', getReachableUrl(address), headers, '')).path();
}

/**
 * Returns an unused path. If a file with this name exists, older Android versions add a number to the new file's name,
 * but return the path of the old file.
 */
async function getUnusedPath(name: string): Promise<string> {
  const { exists, dirs } = BlobUtil.fs;
  let path = `${dirs.LegacyDownloadDir}/${name}`;
  for (let number = 2; await exists(path); number += 1) {
    path = `${dirs.LegacyDownloadDir}/${number} ${name}`;
  }
  return path;
}
