import { getDeviceLocale, isLocaleRTL } from './locales';

export { __, N__, rt__ } from './runtime';

const IntlManager = { currentLocale: getDeviceLocale() };
export default IntlManager;

/**
 * Returns the device's locale, which may differ from the app's language. If the user changes it in the device's
 * settings, this returns the old one until `isRightToLeft` is called.
 */
export const getCurrentLocale = () => IntlManager.currentLocale;

export function isRightToLeft(): boolean {
  IntlManager.currentLocale = getDeviceLocale();
  return isLocaleRTL(IntlManager.currentLocale);
}
