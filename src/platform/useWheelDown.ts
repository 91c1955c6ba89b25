/**
 * Returns props that call `onScrollDown` when the user scrolls down with the mouse wheel. On devices, users drag the
 * view up instead.
 */
export const useWheelDown = (_onScrollDown: () => void): object => ({});
