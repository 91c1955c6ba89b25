import { getDeviceLocale, isLocaleRTL } from './locales';

export { __, N__, rt__ } from './runtime';

const IntlManager = { currentLocale: getDeviceLocale() };
export default IntlManager;

/** The device's locale as last read, whatever language the app shows. */
export const getCurrentLocale = () => IntlManager.currentLocale;

export function isRightToLeft(): boolean {
  IntlManager.currentLocale = getDeviceLocale();
  return isLocaleRTL(IntlManager.currentLocale);
}
