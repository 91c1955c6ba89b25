// A browser window has the shape that the person gives it.
export const lockPortrait = (): void => {};
export const unlockOrientation = (): void => {};
