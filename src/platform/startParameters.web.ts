import { isDevelopmentBuild } from './getReachableUrl';
import { readStartParameters, type StartParameters } from './readStartParameters';

/** The parameters that tests set for every page they open. */
declare const corkelStart: string | undefined;

const testParameters = typeof corkelStart === 'string' ? corkelStart : '';

export const startParameters: StartParameters = isDevelopmentBuild
  ? readStartParameters(`${window.location.search}&${testParameters}`)
  : {};
