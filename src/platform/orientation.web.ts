// In browsers, the user chooses the shape of the window, so there is nothing to lock.
export const lockPortrait = (): void => {};
export const unlockOrientation = (): void => {};
