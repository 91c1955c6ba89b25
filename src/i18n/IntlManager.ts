import { getDeviceLocale, isLocaleRTL } from './locales';

export { __, N__, rt__ } from './runtime';

const IntlManager = { currentLocale: getDeviceLocale() };
export default IntlManager;

/**
 * Returns the locale that the device had when the app started, which may differ from the app's language. Only
 * `isRightToLeft` updates it.
 */
export const getCurrentLocale = () => IntlManager.currentLocale;

export function isRightToLeft(): boolean {
  IntlManager.currentLocale = getDeviceLocale();
  return isLocaleRTL(IntlManager.currentLocale);
}
