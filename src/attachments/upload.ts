import { headers, host } from '@/core/requests/identity';
import { localFiles } from '@/platform/localFiles';
import { BaseUploadJob, type UploadResumeInfo } from './uploader/BaseUploadJob';
import type { UploadFile, UploadOptions } from './uploader/uploadTask';

const service = { address: host, headers };

/** Prepares the upload of a file to the service. Nothing is sent before the job starts. */
export const upload = (file: UploadFile, options: UploadOptions = {}) =>
  new BaseUploadJob(service, file, options);

/** Prepares the rest of an upload that was paused. */
export const resumeUpload = ({
  initialUploadMethod,
  file,
  resumeData,
  ...options
}: UploadResumeInfo) =>
  new BaseUploadJob(
    service,
    file,
    { ...options, preferredUploadMethod: initialUploadMethod },
    resumeData,
  );

/** Describes a file on the device of which only the address is known. */
export async function getFileMetadata(uri: string): Promise<UploadFile> {
  const [name, size, type] = await Promise.all([
    localFiles.name(uri),
    localFiles.size(uri),
    localFiles.type(uri),
  ]);
  return { uri, name, size, type: type || 'application/octet-stream' };
}
