import type { SharedData } from './shareExtensionTypes';
import { startParameters } from './startParameters';

export const getDataAsync = async (): Promise<SharedData> => ({
  files: startParameters.shared ?? [],
});

/** No other app is there to go back to. */
export const close = (): void => window.location.assign(window.location.pathname);

export const isInFront = (): boolean => true;

/** Here it is the only screen of the app. */
export const comeToFront = (): void => {};
