/** A text or a file that another app shares. */
export type SharedDataEntry = {
  /** For "text/plain" and "text/url", `value` is the text itself. Everything else is a file. */
  type: string;
  /** The text, or the URI of a file that this app may upload. The other app must not be able to choose the URI. */
  value: string | null;
};

export type SharedData = { files: SharedDataEntry[] };
