/** Whether the URL is that of a finished file, rather than a page that creates one. */
export const isSpreadsheet = (uri: string) => /\.(xlsx|csv)/.test(uri);

export const getFileExtension = (uri: string) => uri.slice(uri.lastIndexOf('.') + 1);

/** Returns the file name for an exported board. Replaces slashes, because they would select another folder. */
export const exportedFileName = (boardName: string, extension: string) =>
  `corkel-${boardName}.${extension}`.replace(/[/\\]/g, '_');
