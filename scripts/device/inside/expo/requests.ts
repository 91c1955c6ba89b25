import type { HttpReply, HttpRequest, HostFunctions } from '../hostFunctions';
import { SharedObject } from './objects';

/** Simulates the native part of Expo's `fetch`. */
export function requestModule({ request, decode }: HostFunctions) {
  class NativeResponse extends SharedObject {
    reply: Exclude<HttpReply, { error: string }> = {
      status: -1,
      url: '',
      headers: [],
      bytes: new Uint8Array(),
    };
    bodyUsed = false;
    statusText = '';
    redirected = false;
    get _rawHeaders() {
      return this.reply.headers;
    }
    get status() {
      return this.reply.status;
    }
    get url() {
      return this.reply.url;
    }
    async startStreaming() {
      return this.reply.bytes;
    }
    async arrayBuffer() {
      return this.reply.bytes.buffer;
    }
    async text() {
      return decode(this.reply.bytes);
    }
  }

  class NativeRequest extends SharedObject {
    constructor(private response: NativeResponse) {
      super();
    }
    start(url: string, options: HttpRequest, body?: Uint8Array) {
      return new Promise((resolve, reject) =>
        request({ ...options, url, body }, (reply) => {
          if ('error' in reply) return reject(new Error(reply.error));
          this.response.reply = reply;
          resolve(this.response);
        }),
      );
    }
  }
  return { NativeRequest, NativeResponse };
}
