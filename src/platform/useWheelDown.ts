/**
 * Returns props for a view that the user can drag up. In browsers, scrolling down with the mouse wheel has the same
 * effect.
 */
export const useWheelDown = (_onScrollDown: () => void): object => ({});
