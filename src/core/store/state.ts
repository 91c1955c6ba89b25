import type { Action } from 'redux';
import type { AppSliceState } from './appSlice';
import type { ScreensSliceState } from './screensSlice';
import type { DebugSliceState, ShareSliceState } from './smallSlices';

export type RootState = {
  app: AppSliceState;
  share: ShareSliceState;
  ready: { rehydrated: boolean };
  userChangeCount: number;
  screens: ScreensSliceState;
  debug: DebugSliceState;
  _persist?: { version: number; rehydrated: boolean };
};

export type AppStore = {
  getState: () => RootState;
  dispatch: (action: Action) => unknown;
  subscribe: (listener: () => void) => () => void;
};
