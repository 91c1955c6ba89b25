/** A file on the device that is read in pieces. */
export type OpenFile = {
  /** Gives a piece in a form that a request can send. */
  read: (offset: number, length: number) => Promise<Uint8Array<ArrayBuffer> | Blob>;
  close: () => void;
};
