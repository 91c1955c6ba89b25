/** Thrown if no browser is installed, as on many school tablets. */
export class NoBrowserError extends Error {}
