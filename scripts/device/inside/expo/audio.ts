import { SharedObject } from './objects';

/** A microphone that always records one second. */
export function audioModule(write: (address: string, content: string) => void) {
  class AudioRecorder extends SharedObject {
    uri = 'file:///data/user/0/app/cache/take.m4a';
    async stop() {
      write(this.uri, 'Hello');
      return { url: this.uri };
    }
    getStatus() {
      return { durationMillis: 1000 };
    }
  }
  return { AudioRecorder };
}
