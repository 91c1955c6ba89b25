import type { StartParameters } from './readStartParameters';

/** Only a development build in the browser has an address to be told something in. */
export const startParameters: StartParameters = {};
