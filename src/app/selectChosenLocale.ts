import { selectDebugLocale, selectUserLocale } from '@/core/store/selectors';
import type { RootState } from '@/core/store/state';
import { startParameters } from '@/platform/startParameters';

/**
 * Returns the language chosen in the developer menu, in the start parameters or by the user, in this order of
 * precedence. If there is none, the app uses the device's language.
 */
export const selectChosenLocale = (state: RootState) =>
  selectDebugLocale(state) || startParameters.locale || selectUserLocale(state);
