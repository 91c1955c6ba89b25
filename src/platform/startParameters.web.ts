import { isDevelopmentBuild } from './reach';
import { readStartParameters, type StartParameters } from './readStartParameters';

/** Tests name here what every page of theirs starts with. */
declare const corkelStart: string | undefined;

const forEveryPage = typeof corkelStart === 'string' ? corkelStart : '';

export const startParameters: StartParameters = isDevelopmentBuild
  ? readStartParameters(`${window.location.search}&${forEveryPage}`)
  : {};
