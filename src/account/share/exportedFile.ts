/** Only spreadsheets have a URL of their own. All other exported files are created by a web page. */
export const isSpreadsheet = (uri: string) => /\.(xlsx|csv)/.test(uri);

export const getFileExtension = (uri: string) => uri.slice(uri.lastIndexOf('.') + 1);

/** Replaces slashes in the name, because they would select another folder. */
export const getExportedFileName = (boardName: string, extension: string) =>
  `corkel-${boardName}.${extension}`.replace(/[/\\]/g, '_');
