/** Only browsers need this. Android and iOS label, stack and focus modal windows themselves. */
export const windowRef = undefined;
