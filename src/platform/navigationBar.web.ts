// A browser has no such buttons.
export const setNavigationButtons = (_style: 'dark' | 'light'): void => {};
