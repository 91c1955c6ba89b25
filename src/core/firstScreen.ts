const longestWait = 3000;
let tellAll = () => {};
const isDrawn = new Promise<void>((resolve) => (tellAll = resolve));

/** Called once a person can use the first screen. */
export const firstScreenStands = () => tellAll();

/** For whatever that screen does not need. What another app shares opens without one. */
export const afterFirstScreen = () =>
  Promise.race([isDrawn, new Promise<void>((resolve) => setTimeout(resolve, longestWait))]);
