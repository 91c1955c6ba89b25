/** Devices label, stack and focus their windows themselves. */
export const windowRef = undefined;
