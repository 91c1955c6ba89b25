/** Returns props that react to the mouse wheel in browsers. On devices, users drag the view up instead. */
export const useWheelDown = (_onScrollDown: () => void): object => ({});
