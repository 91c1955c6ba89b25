import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { IntlProvider } from '@/i18n/IntlProvider';
import { getDeviceLocale } from '@/i18n/locales';
import { selectChosenLocale } from './selectChosenLocale';

export function UserIntlProvider({ children }: { children: ReactNode }) {
  const locale = useSelector(selectChosenLocale) || getDeviceLocale();
  return <IntlProvider locale={locale}>{children}</IntlProvider>;
}
