import BlobUtil from 'react-native-blob-util';
import { isAndroid } from './device';
import type { PublicDownloadOptions } from './downloadOptions';
import { downloadFile } from './downloads';
import { androidLevel } from './permissions';
import { reach } from './reach';

/** Keeps a file of the web where the person finds it: Android has a folder for that, and tells when it is there. */
export async function downloadForPerson(
  address: string,
  name: string,
  { headers, description }: PublicDownloadOptions,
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
