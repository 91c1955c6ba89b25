import { multiPartPost } from '@/core/requests/uploads';

/** A file on the device, with its size in bytes and its MIME type. */
export type UploadFile = { uri: string; name: string; size?: number; type?: string };

type UploadOptions = {
  /** Told how much has arrived, from 0 to 1, where that is known. */
  onProgress?: (progress: number) => void;
};

/** Uploads a file and gives its address. */
export async function uploadFile(
  { uri, name, size, type }: UploadFile,
  { onProgress }: UploadOptions = {},
): Promise<string> {
  const file = { uri, fileName: name, contentType: type };
  const outcome = await multiPartPost(file, size, undefined, onProgress);
  if (!outcome?.url) throw new Error('The upload failed', { cause: outcome?.error });
  return outcome.url;
}
