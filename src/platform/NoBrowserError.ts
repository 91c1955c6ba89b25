/** Thrown when the device has no browser, like many school tablets. */
export class NoBrowserError extends Error {}
