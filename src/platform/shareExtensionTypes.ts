export type SharedDataEntry = {
  /** For "text/plain" and "text/url", `value` is the text itself. Everything else is a file. */
  type: string;
  /**
   * The text, or the URI of a file to upload. The other app must not be able to choose the URI, because it could point
   * to Corkel's own files.
   */
  value: string | null;
};

export type SharedData = { files: SharedDataEntry[] };
