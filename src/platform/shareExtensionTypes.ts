export type SharedDataEntry = {
  /** For "text/plain" and "text/url", `value` is the text itself. Everything else is a file. */
  type: string;
  /**
   * The text, or the URI of a local copy of the shared file. Never use a URI supplied by the app that shares the file:
   * it could point to Corkel's own files.
   */
  value: string | null;
};

export type SharedData = { files: SharedDataEntry[] };
