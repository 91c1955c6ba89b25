import { headers, host } from '@/core/requests/hostAndHeaders';
import { localFiles } from '@/platform/localFiles';
import { BaseUploadJob, type UploadResumeInfo } from './uploader/BaseUploadJob';
import type { UploadFile, UploadOptions } from './uploader/uploadTask';

const service = { address: host, headers };

/** Creates an upload without starting it. Call `start` on the returned job. */
export const upload = (file: UploadFile, options: UploadOptions = {}) =>
  new BaseUploadJob(service, file, options);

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

export async function getFileMetadata(uri: string): Promise<UploadFile> {
  const [name, size, type] = await Promise.all([
    localFiles.name(uri),
    localFiles.size(uri),
    localFiles.type(uri),
  ]);
  return { uri, name, size, type: type || 'application/octet-stream' };
}
