export type DownloadOptions = {
  headers?: Record<string, string>;
  signal?: AbortSignal;
  progressListener?: (received: number, total: number) => void;
};

export type SaveToDownloadsOptions = {
  headers: Record<string, string>;
  /** Shown below the file's name in the system's notification. */
  description: string;
};
