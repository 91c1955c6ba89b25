export type DownloadOptions = {
  signal?: AbortSignal;
  progressListener?: (received: number, total: number) => void;
};
