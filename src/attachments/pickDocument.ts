import { type DocumentPickerOptions, getDocumentAsync } from 'expo-document-picker';
import { isAndroid } from '@/platform/device';
import type { PickedFile } from './uploadFile';

/** Lets the user pick a file. Returns undefined if they cancel. */
export async function pickDocument(
  options?: DocumentPickerOptions,
): Promise<PickedFile | undefined> {
  const { assets } = await getDocumentAsync({
    base64: false,
    // On Android, don't copy the file here, because copying a large or cloud-stored file freezes the screen. The upload
    // copies it after checking its size.
    copyToCacheDirectory: !isAndroid,
    ...options,
  });
  return assets?.[0];
}
