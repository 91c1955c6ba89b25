import type { Modules } from '../toolkitModules';

/** Android's own, as the package for it hands it out: files come to a folder that all apps share. */
export const downloadManager: Modules = {
  ReactNativeBlobUtil: {
    fetchBlob(...args: unknown[]) {
      const done = args.at(-1) as (...answer: unknown[]) => void;
      void Promise.resolve().then(() => done(null, 'path', 'content://downloads/1', {}));
    },
  },
};
