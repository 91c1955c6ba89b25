/** A file on the device that is read in pieces. */
export type OpenFile = {
  /** Returns a piece of the file, in a format that a request can send. */
  read: (offset: number, length: number) => Promise<Uint8Array<ArrayBuffer> | Blob>;
  close: () => void;
};
