import type { StartParameters } from './readStartParameters';

/** Only development builds in the browser have start parameters. */
export const startParameters: StartParameters = {};
