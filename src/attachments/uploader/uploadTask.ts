import type { UploadAttributes } from './uploadAttributes';

/** A file on the device, with its size in bytes and its MIME type. */
export type UploadFile = {
  uri: string;
  name: string;
  size: number;
  type: string;
  /**
   * Whether to delete the file after the upload. Callers must not delete it earlier, because the upload may have to
   * restart.
   */
  isTemporary?: boolean;
  /** Whether the file is a new photo or video from the camera that isn't in the gallery. */
  isOnlyCopy?: boolean;
};

export type UploadOptions = {
  preferredUploadMethod?: 'resumable' | 'non-resumable';
  /** In bytes. The service rejects larger files. */
  maxFileSize?: number;
  title?: string;
  /** In bytes. */
  chunkSize?: number;
};

/** The service's address and headers. They are functions because the values can change between two requests. */
export type UploadService = { address: () => string; headers: () => Record<string, string> };

/** An upload's progress. If the connection is lost, the next attempt continues from here. */
export type ResumeData = {
  session?: {
    attributes: UploadAttributes;
    url: string;
    /** The position of the first byte that isn't stored yet. */
    offset: number;
  };
};

/** A file to upload, with everything that both upload methods need. */
export type UploadTask = {
  service: UploadService;
  file: UploadFile;
  options: UploadOptions;
  resumeData: ResumeData;
  signal: AbortSignal;
  /** Called with a fraction from 0 to 1. */
  onProgress: (progress: number) => void;
};
