import type { TenantRecord } from '@/records/TenantRecord';
import { type Provider, providersInOrder } from '../providers';

type Offer = {
  tenantData?: Pick<
    TenantRecord,
    | 'enable_apple_login'
    | 'enable_google_login'
    | 'enable_office365_login'
    | 'enable_skoletube_login'
  >;
  /** Of the device, whatever language the app shows. */
  locale: string;
  isIOS: boolean;
  isTablet: boolean;
};

/** The sign-in providers as rows of buttons. A phone puts the buttons of its one row below each other. */
export function providerRows({ tenantData, locale, isIOS, isTablet }: Offer): Provider[][] {
  const isOffered = tenantData
    ? {
        apple: tenantData.enable_apple_login,
        google: tenantData.enable_google_login,
        microsoft: tenantData.enable_office365_login,
        skoletube: tenantData.enable_skoletube_login,
      }
    : { apple: true, google: true, microsoft: true, skoletube: locale.includes('da') };
  const order = providersInOrder(isIOS);
  const offered = order.filter((provider) => isOffered[provider]);

  // Four do not fit beside each other.
  if (isTablet && offered.length === order.length) {
    return [
      ['apple', 'google'],
      ['microsoft', 'skoletube'],
    ];
  }
  return [offered];
}
