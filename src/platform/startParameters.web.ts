import { isDevelopmentBuild } from './reach';
import { readStartParameters, type StartParameters } from './readStartParameters';

export const startParameters: StartParameters = isDevelopmentBuild
  ? readStartParameters(window.location.search)
  : {};
