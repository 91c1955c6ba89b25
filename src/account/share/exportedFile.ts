/**
 * Spreadsheets are downloaded directly. For all other formats, a web page creates the file and then reports its URL.
 */
export const isSpreadsheet = (uri: string) => /\.(xlsx|csv)/.test(uri);

export const getFileExtension = (uri: string) => uri.slice(uri.lastIndexOf('.') + 1);

/**
 * Returns the file name for an exported board. Uses the part of the board's address after its owner, because the board's
 * `name` may be only a random key. Replaces slashes, because they would be read as folder separators.
 */
export const getExportedFileName = (address: string, extension: string) =>
  `corkel-${address.slice(address.indexOf('/') + 1)}.${extension}`.replace(/[/\\]/g, '_');
