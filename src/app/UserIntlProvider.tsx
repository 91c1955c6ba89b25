import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { selectDebugLocale, selectUserLocale } from '@/core/store/selectors';
import { IntlProvider } from '@/i18n/IntlProvider';
import { getDeviceLocale } from '@/i18n/locales';
import { startParameters } from '@/platform/startParameters';

/** The developer menu's language wins, then the person's, then the device's. */
export function UserIntlProvider({ children }: { children: ReactNode }) {
  const debugLocale = useSelector(selectDebugLocale);
  const userLocale = useSelector(selectUserLocale);
  const locale = debugLocale || startParameters.locale || userLocale || getDeviceLocale();
  return <IntlProvider locale={locale}>{children}</IntlProvider>;
}
