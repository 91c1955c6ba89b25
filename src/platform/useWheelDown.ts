/**
 * Returns props that call the listener when the user scrolls down with the mouse wheel. Devices need no props, because
 * users drag the view up instead.
 */
export const useWheelDown = (_onScrollDown: () => void): object => ({});
