/** In seconds. People are told, but nothing is cut off. */
export const longestRecording = 900;

export const isNearlyOver = (seconds: number): boolean => seconds >= longestRecording - 10;

/** Whole minutes and seconds, at least two digits each: "14:50". */
export const getTimeText = (seconds: number): string =>
  [seconds / 60, seconds % 60].map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
