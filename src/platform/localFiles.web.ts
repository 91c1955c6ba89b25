import type { OpenFile } from './openFile';

/** Maps URLs to picked files, because fetching a file from its URL would copy all of it. */
const pickedFiles = new Map<string, Blob>();

// Files have "blob:" or "data:" URLs in browsers. Only the `shareFile` start parameter passes an ordinary URL.
const read = async (location: string): Promise<Blob> =>
  pickedFiles.get(location) ?? (await fetch(location)).blob();

export const localFiles = {
  addPickedFile: (location: string, file: Blob) => void pickedFiles.set(location, file),

  /** Whether a picked file was lost because the page was reloaded. */
  isLost: (location: string) => location.startsWith('blob:') && !pickedFiles.has(location),

  async exists(location: string): Promise<boolean> {
    if (pickedFiles.has(location)) return true;
    const response = await fetch(location);
    if (response.status === 404) return false;
    // The caller reads the file next, so cache it instead of fetching it again.
    pickedFiles.set(location, await response.blob());
    return true;
  },
  name: async (location: string): Promise<string> => location.split('/').pop() ?? '',
  size: async (location: string): Promise<number> => (await read(location)).size,
  type: async (location: string): Promise<string> => (await read(location)).type,
  async delete(location: string): Promise<void> {
    pickedFiles.delete(location);
    URL.revokeObjectURL(location);
  },

  writeToCache: async (_name: string, base64: string, type: string): Promise<string> =>
    URL.createObjectURL(await read(`data:${type};base64,${base64}`)),

  copyToCache: async (location: string, _name: string): Promise<string> => location,
  copySharedFile: async (location: string, _signal: AbortSignal): Promise<string> => location,

  async addVideoToGallery(_file: object) {},

  /** Browsers don't save a photo or video if the page closes while the camera is open. */
  findCapture: async (_since: number): Promise<string | undefined> => undefined,

  async open(location: string): Promise<OpenFile> {
    const file = await read(location);
    return { read: async (offset, length) => file.slice(offset, offset + length), close() {} };
  },
};

export async function createFormDataFile(
  source: string | Uint8Array<ArrayBuffer>,
  name: string,
  type = '',
): Promise<Blob> {
  return new File([typeof source === 'string' ? await read(source) : source], name, { type });
}

/** Browsers don't copy a file that they add to a form, so `createFormDataFile` also works for large files. */
export const createFileReference = createFormDataFile;
