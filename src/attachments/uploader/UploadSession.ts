import { exchange } from '@/core/connection/exchange';
import { NoAnswer } from '@/core/failureText';
import { pause } from '@/core/pause';
import type { OpenFile } from '@/platform/openFile';
import { type ChunkUploadResult, resolveUploadResponse } from './chunkReply';
import type { UploadFile } from './uploadTask';

const defaultChunkSize = 2 * 1024 * 1024;
const longestPause = 32_000;
/** How often in a row a chunk is sent into a broken connection. */
const mostDrops = 5;
/** Enough for a chunk over a very slow connection. */
const chunkTimeLimit = 300_000;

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

/** Sends a file in chunks to one address of the storage, which may lie on a foreign host: no token goes along. */
export class UploadSession {
  private readonly chunkSize: number;
  private requestsLeft: number;

  constructor(private readonly options: SessionOptions) {
    const { chunkSize, file } = options;
    this.chunkSize = chunkSize || defaultChunkSize;
    this.requestsLeft = maxNumberOfRequests(file.size, this.chunkSize);
  }

  /** Completes when every byte is stored. */
  async send(start: number, onStored: (offset: number) => void): Promise<void> {
    const { size } = this.options.file;
    const mended = new Set<ChunkUploadResult>();
    let offset = start;
    while (offset < size) {
      const result = await this.sendPersistently(offset);
      if (typeof result === 'number') {
        offset = result;
      } else if (result === 'restartEntireProcess' || mended.has(result)) {
        throw new Error(`The upload session ended with ${result}`);
      } else {
        mended.add(result);
        offset = result === 'startFromBeginning' ? 0 : await this.queryUploadProgress();
      }
      onStored(offset);
    }
  }

  private async sendPersistently(offset: number, attempt = 0): Promise<ChunkUploadResult> {
    if (this.requestsLeft === 0) throw new ResumableUploadError('exceeded_max_requests');
    this.requestsLeft -= 1;
    try {
      const result = await this.sendChunk(offset);
      if (result !== 'retry') return result;
    } catch (error) {
      // Part of the chunk may have arrived: the storage passes over what it holds already.
      const isLost = attempt === mostDrops || this.requestsLeft === 0;
      if (!(error instanceof NoAnswer) || isLost) throw error;
    }
    if (this.requestsLeft > 0) await pause(retryDelay(attempt));
    return this.sendPersistently(offset, attempt + 1);
  }

  private async sendChunk(offset: number): Promise<ChunkUploadResult> {
    const { file, content } = this.options;
    const length = chunkLength(file.size - offset, this.chunkSize);
    return this.put(`${offset}-${offset + length - 1}`, await content.read(offset, length));
  }

  private async queryUploadProgress(): Promise<number> {
    const result = await this.put('*');
    if (typeof result === 'number') return result;
    throw new Error(`The storage does not tell what it holds: ${result}`);
  }

  private put(range: string, body?: Uint8Array<ArrayBuffer> | Blob): Promise<ChunkUploadResult> {
    const { url, file, signal } = this.options;
    const headers = {
      'Content-Range': `bytes ${range}/${file.size}`,
      ...(body && { 'Content-Type': file.type }),
    };
    const request = { method: 'PUT', headers, body, signal, timeLimit: chunkTimeLimit };
    return exchange(url, request, (reply) => resolveUploadResponse(reply, file.size));
  }
}

/** The last chunk takes the remainder along. */
export const chunkLength = (remaining: number, chunkSize: number) =>
  remaining >= 2 * chunkSize ? chunkSize : remaining;

export const maxNumberOfRequests = (fileSize: number, chunkSize: number) =>
  Math.max(5, Math.ceil(Math.ceil(fileSize / chunkSize) * 1.6));

/** Doubles with each attempt. The random part keeps devices apart that failed together. */
export const retryDelay = (attempt: number) =>
  Math.min(2 ** attempt * 1000 + Math.ceil(Math.random() * 999), longestPause);
