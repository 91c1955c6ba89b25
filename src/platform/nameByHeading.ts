/** On a device, the system says itself what a new window is. */
export const nameByHeading = undefined;
