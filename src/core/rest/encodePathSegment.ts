/** Encodes any text as a single path segment so that it can't lead to another path. */
export function encodePathSegment(text: string): string {
  // Remove "." and "..", because URLs resolve them even if they are encoded.
  return /^\.{1,2}$/.test(text) ? '' : encodeURIComponent(text);
}
