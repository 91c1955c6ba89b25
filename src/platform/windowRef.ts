/** Only browsers need this. Devices label, stack and focus modal windows themselves. */
export const windowRef = undefined;
