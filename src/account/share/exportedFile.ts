/** Where a board is a file already, and no page has to make one. */
export const isDirectFile = (uri: string) => /\.(xlsx|csv)/.test(uri);

export const extensionOf = (uri: string) => uri.slice(uri.lastIndexOf('.') + 1);

/** Both pieces come from outside: neither may choose another folder. */
export const exportedFileName = (boardName: string, extension: string) =>
  `corkel-${boardName}.${extension}`.replace(/[/\\]/g, '_');
