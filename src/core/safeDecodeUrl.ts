/** Decodes a URL or a part of one. Keeps percent signs that don't belong to an escape sequence, as in "50% off.jpg". */
export const safeDecodeUrl = (text: string): string =>
  text.replace(/(?:%[\da-f]{2})+/gi, (escapes) => {
    try {
      return decodeURIComponent(escapes);
    } catch {
      return escapes;
    }
  });
