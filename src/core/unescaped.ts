/** What an address or a piece of one says. A percent sign that escapes nothing stays: "50% off.jpg". */
export const unescaped = (text: string): string =>
  text.replace(/(?:%[\da-f]{2})+/gi, (escapes) => {
    try {
      return decodeURIComponent(escapes);
    } catch {
      return escapes;
    }
  });
