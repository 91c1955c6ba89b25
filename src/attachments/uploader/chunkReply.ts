/**
 * How to continue after sending a chunk. A number is the position of the first byte that isn't stored yet.
 * "startFromBeginning" sends the whole file again in the same upload session. "restartEntireProcess" means that the
 * session has ended, so it accepts no more chunks.
 */
export type ChunkUploadResult =
  number | 'retry' | 'queryAndRetry' | 'startFromBeginning' | 'restartEntireProcess';

export function resolveUploadResponse(
  { status, headers }: Pick<Response, 'status' | 'headers'>,
  fileSize: number,
): ChunkUploadResult {
  switch (status) {
    case 200:
    case 201:
      return fileSize;
    case 308:
      return endOfStoredRange(headers);
    case 404:
      return 'startFromBeginning';
    case 500:
    case 503:
      return 'queryAndRetry';
    case 408:
    case 429:
      return 'retry';
    default:
      return status >= 400 && status < 500 ? 'restartEntireProcess' : 'retry';
  }
}

function endOfStoredRange(headers: Headers): number {
  const range = headers.get('Range');
  if (range === null) throw new Error('Missing range header in response');
  const [, last] = /bytes *= *\d+ *- *(\d+)/.exec(range) ?? [];
  if (last === undefined) throw new Error(`Invalid range in headers: ${range}`);
  return Number(last) + 1;
}
