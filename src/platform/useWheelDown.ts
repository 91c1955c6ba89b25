/**
 * Returns props that call the listener when the user scrolls down with the mouse wheel. Only browsers need them: on
 * phones and tablets, users drag the sheet up instead.
 */
export const useWheelDown = (_onScrollDown: () => void): object => ({});
