/** One thing that another app hands over. */
export type SharedDataEntry = {
  /** "text/plain" and "text/url" come with their text itself. All else is a file. */
  type: string;
  /** The text, or the address of a file that this app may read and upload: never one that the other app has chosen. */
  value: string | null;
};

export type SharedData = { files: SharedDataEntry[] };
