/** Encodes any text as a single path segment, so that it can't lead to another path. */
export function encodePathSegment(text: string): string {
  // URLs resolve "." and ".." even if they are encoded.
  return /^\.{1,2}$/.test(text) ? '' : encodeURIComponent(text);
}
