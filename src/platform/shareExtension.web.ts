import type { SharedData } from './shareExtensionTypes';
import { startParameters } from './startParameters';

export const getDataAsync = async (): Promise<SharedData> => ({
  files: startParameters.shared ?? [],
});

/** Opens the main app, because there is no other app to return to. */
export const close = (): void => window.location.assign(window.location.pathname);

export const isShareScreenFocused = (): boolean => true;

/** In browsers, the share screen replaces the main app, so it is always visible. */
export const showShareScreen = (): void => {};
