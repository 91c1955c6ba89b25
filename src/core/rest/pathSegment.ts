/** A text from outside as one segment of a path, from which it can lead nowhere else. */
export function pathSegment(text: string): string {
  // "." and ".." would be resolved even when encoded.
  return /^\.{1,2}$/.test(text) ? '' : encodeURIComponent(text);
}
