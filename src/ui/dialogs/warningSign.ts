/** Heads every dialog that tells of a failure. */
export const warningSign = '\u26A0\uFE0F';
