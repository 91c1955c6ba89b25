import { selectDebugLocale, selectUserLocale } from '@/core/store/selectors';
import type { RootState } from '@/core/store/state';
import { startParameters } from '@/platform/startParameters';

/** If none of these is set, the app uses the device's language. */
export const selectChosenLocale = (state: RootState) =>
  selectDebugLocale(state) || startParameters.locale || selectUserLocale(state);
