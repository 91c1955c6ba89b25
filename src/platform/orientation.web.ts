// In browsers, the user chooses the shape of the window.
export const lockPortrait = (): void => {};
export const unlockOrientation = (): void => {};
