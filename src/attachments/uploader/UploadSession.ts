import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { NoResponseError } from '@/core/failureText';
import { pause } from '@/core/pause';
import type { OpenFile } from '@/platform/openFile';
import { type ChunkUploadResult, resolveUploadResponse } from './chunkReply';
import type { UploadFile } from './uploadTask';

const defaultChunkSize = 2 * 1024 * 1024;
const maxRetryDelay = 32_000;
const maxChunkRetries = 5;
/** In milliseconds. Long enough for a photo of 4 MB when a whole class uploads at the same time. */
const chunkTimeLimit = 10 * 60_000;

export class ResumableUploadError extends Error {
  override name = 'CorkelUploaderResumableError';

  constructor(readonly code: 'exceeded_max_requests') {
    super(code);
  }
}

type SessionOptions = {
  url: string;
  file: UploadFile;
  content: OpenFile;
  chunkSize?: number;
  signal: AbortSignal;
};

/** Uploads a file in chunks to a storage URL. Sends no token, because the storage may be on a third-party host. */
export class UploadSession {
  private readonly chunkSize: number;
  private requestsLeft: number;

  constructor(private readonly options: SessionOptions) {
    const { chunkSize, file } = options;
    this.chunkSize = chunkSize || defaultChunkSize;
    this.requestsLeft = maxNumberOfRequests(file.size, this.chunkSize);
  }

  /** Sends the file from the byte `start` onwards. Resolves when the whole file is stored. */
  async send(start: number, onStored: (offset: number) => void): Promise<void> {
    const { size } = this.options.file;
    const recoveredResults = new Set<ChunkUploadResult>();
    let offset = start;
    while (offset < size) {
      const result = await this.sendWithRetries(offset);
      if (typeof result === 'number') {
        offset = result;
      } else if (result === 'restartEntireProcess' || recoveredResults.has(result)) {
        throw new Error(`The upload session ended with ${result}`);
      } else {
        recoveredResults.add(result);
        offset = result === 'startFromBeginning' ? 0 : await this.queryUploadProgress();
      }
      onStored(offset);
    }
  }

  private async sendWithRetries(offset: number, attempt = 0): Promise<ChunkUploadResult> {
    if (this.requestsLeft === 0) throw new ResumableUploadError('exceeded_max_requests');
    this.requestsLeft -= 1;
    try {
      const result = await this.sendChunk(offset);
      if (result !== 'retry') return result;
    } catch (error) {
      // Part of the chunk may have arrived. Send all of it again: the storage skips the bytes it already has.
      const isLastAttempt = attempt === maxChunkRetries || this.requestsLeft === 0;
      if (!(error instanceof NoResponseError) || isLastAttempt) throw error;
    }
    if (this.requestsLeft > 0) await pause(retryDelay(attempt));
    return this.sendWithRetries(offset, attempt + 1);
  }

  private async sendChunk(offset: number): Promise<ChunkUploadResult> {
    const { file, content } = this.options;
    const length = chunkLength(file.size - offset, this.chunkSize);
    return this.put(`${offset}-${offset + length - 1}`, await content.read(offset, length));
  }

  private async queryUploadProgress(): Promise<number> {
    const result = await this.put('*');
    if (typeof result === 'number') return result;
    throw new Error(`The storage did not report how much it has stored: ${result}`);
  }

  private put(range: string, body?: Uint8Array<ArrayBuffer> | Blob): Promise<ChunkUploadResult> {
    const { url, file, signal } = this.options;
    const headers = {
      'Content-Range': `bytes ${range}/${file.size}`,
      ...(body && { 'Content-Type': file.type }),
    };
    const request = { method: 'PUT', headers, body, signal, timeLimit: chunkTimeLimit };
    return fetchAndRead(url, request, (reply) => resolveUploadResponse(reply, file.size));
  }
}

/**
 * Returns the length of the next chunk. The last one can be almost twice as long as the others, because it includes the
 * rest of the file.
 */
export const chunkLength = (remaining: number, chunkSize: number) =>
  remaining >= 2 * chunkSize ? chunkSize : remaining;

export const maxNumberOfRequests = (fileSize: number, chunkSize: number) =>
  Math.max(5, Math.ceil(Math.ceil(fileSize / chunkSize) * 1.6));

/**
 * Returns how long to wait before the next attempt, in milliseconds. The random part prevents many devices from
 * retrying at the same moment.
 */
export const retryDelay = (attempt: number) =>
  Math.min(2 ** attempt * 1000 + Math.ceil(Math.random() * 999), maxRetryDelay);
