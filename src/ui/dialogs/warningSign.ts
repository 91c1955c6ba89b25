export const warningSign = '\u26A0\uFE0F';
