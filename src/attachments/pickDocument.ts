import { type DocumentPickerOptions, getDocumentAsync } from 'expo-document-picker';
import { isAndroid } from '@/platform/device';
import type { PickedFile } from './uploadFile';

/** Lets somebody choose any file. */
export async function pickDocument(
  options?: DocumentPickerOptions,
): Promise<PickedFile | undefined> {
  const { assets } = await getDocumentAsync({
    base64: false,
    // Android would copy a whole film, also one from a cloud, before anything on the screen moves again. The upload does
    // it instead, once the size is known to be allowed.
    copyToCacheDirectory: !isAndroid,
    ...options,
  });
  return assets?.[0];
}
