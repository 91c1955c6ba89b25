import { selectDebugLocale, selectUserLocale } from '@/core/store/selectors';
import type { RootState } from '@/core/store/state';
import { startParameters } from '@/platform/startParameters';

/**
 * Returns the language set by a developer, by the URL or by the user. If none is set, the app uses the device's
 * language.
 */
export const selectChosenLocale = (state: RootState) =>
  selectDebugLocale(state) || startParameters.locale || selectUserLocale(state);
