export const __ = (phrase = '', values?: Record<string, unknown>): string =>
  phrase.replace(/%?\{(.*?)\}/g, (placeholder, name) => String(values?.[name] ?? placeholder));
