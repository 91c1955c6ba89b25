/** In seconds. The app shows this limit to the user, but doesn't cut off longer recordings. */
export const maxRecordingTime = 900;

export const isNearTimeLimit = (seconds: number): boolean => seconds >= maxRecordingTime - 10;

/** Formats a time as minutes and seconds, for example "14:50". */
export const getTimeText = (seconds: number): string =>
  [seconds / 60, seconds % 60].map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
