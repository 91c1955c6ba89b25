export type DownloadOptions = {
  headers?: Record<string, string>;
  signal?: AbortSignal;
  progressListener?: (received: number, total: number) => void;
};
