import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { notFoundReply, Reply } from './replies';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** Serves the built browser app. Caches the compressed files, because each test loads the app again. */
export class AppFiles {
  private folder: string;
  private compressedFiles = new Map<string, Promise<Buffer>>();

  constructor(folder: string) {
    this.folder = path.resolve(folder) + path.sep;
  }

  async get(pathname: string, acceptedEncodings = ''): Promise<Reply> {
    const file = this.find(pathname);
    if (!file) return notFoundReply;
    const type = types[path.extname(file)] ?? 'application/octet-stream';
    // A file with a content hash in its name never changes, so browsers can cache it permanently.
    const hasContentHash = /[0-9a-f]{32}/.test(path.basename(file));
    const headers = {
      'content-type': type,
      'cache-control': hasContentHash ? 'public, max-age=31536000, immutable' : 'no-cache',
    };
    try {
      if (!/text|json|svg|ttf|wasm/.test(type) || !acceptedEncodings.includes('gzip')) {
        return new Reply(200, headers, await readFile(file));
      }
      const compress = async () => promisify(gzip)(await readFile(file));
      const content = (hasContentHash && this.compressedFiles.get(file)) || compress();
      if (hasContentHash) this.compressedFiles.set(file, content);
      return new Reply(200, { ...headers, 'content-encoding': 'gzip' }, await content);
    } catch {
      this.compressedFiles.delete(file);
      return notFoundReply;
    }
  }

  private find(pathname: string): string | undefined {
    try {
      const file = path.join(this.folder, decodeURIComponent(pathname));
      if (!file.startsWith(this.folder)) return undefined;
      return file === this.folder ? path.join(file, 'index.html') : file;
    } catch {
      return undefined; // The path contains malformed percent-encoding.
    }
  }
}
