/** Returns the typed URL, or undefined if it's invalid. Removes whitespace, which copied URLs may contain. */
export function parseUrlInput(text: string): string | undefined {
  const address = text.replace(/\s/g, '');
  return URL.canParse(address) ? new URL(address).href : undefined;
}
