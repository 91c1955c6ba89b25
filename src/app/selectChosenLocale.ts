import { selectDebugLocale, selectUserLocale } from '@/core/store/selectors';
import type { RootState } from '@/core/store/state';
import { startParameters } from '@/platform/startParameters';

/** The developer menu's language wins, then the person's. Without either it is the device's. */
export const selectChosenLocale = (state: RootState) =>
  selectDebugLocale(state) || startParameters.locale || selectUserLocale(state);
