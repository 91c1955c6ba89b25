/**
 * Spreadsheets are downloaded directly. For all other formats, a web page creates the file and then reports its URL.
 */
export const isSpreadsheet = (uri: string) => /\.(xlsx|csv)/.test(uri);

export const getFileExtension = (uri: string) => uri.slice(uri.lastIndexOf('.') + 1);

/** Returns a file name without slashes, because they would be read as folder separators. */
export const getExportedFileName = (boardName: string, extension: string) =>
  `corkel-${boardName}.${extension}`.replace(/[/\\]/g, '_');
