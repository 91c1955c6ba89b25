import { type DocumentPickerOptions, getDocumentAsync } from 'expo-document-picker';
import { isAndroid } from '@/platform/device';
import type { PickedFile } from './uploadFile';

/** Returns undefined if the user cancels. */
export async function pickDocument(
  options?: DocumentPickerOptions,
): Promise<PickedFile | undefined> {
  const { assets } = await getDocumentAsync({
    base64: false,
    // On Android, copying a large or cloud-stored file would freeze the screen. The upload makes the copy instead,
    // after checking the file's size.
    copyToCacheDirectory: !isAndroid,
    ...options,
  });
  return assets?.[0];
}
