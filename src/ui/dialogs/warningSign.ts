/** The emoji at the top of every error dialog. */
export const warningSign = '\u26A0\uFE0F';
