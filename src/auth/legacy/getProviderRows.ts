import type { TenantRecord } from '@/records/TenantRecord';
import { type LoginProvider, getProvidersInOrder } from '../providers';

type ProviderRowsOptions = {
  tenantData?: Pick<
    TenantRecord,
    | 'enable_apple_login'
    | 'enable_google_login'
    | 'enable_office365_login'
    | 'enable_skoletube_login'
  >;
  /** The device's locale, regardless of the app's language. */
  locale: string;
  isIOS: boolean;
  isTablet: boolean;
};

/**
 * Groups the sign-in providers into rows of buttons for tablets. Phones show all buttons in one column, so they need
 * only one group.
 */
export function getProviderRows({
  tenantData,
  locale,
  isIOS,
  isTablet,
}: ProviderRowsOptions): LoginProvider[][] {
  const isOffered = tenantData
    ? {
        apple: tenantData.enable_apple_login,
        google: tenantData.enable_google_login,
        microsoft: tenantData.enable_office365_login,
        skoletube: tenantData.enable_skoletube_login,
      }
    : { apple: true, google: true, microsoft: true, skoletube: locale.includes('da') };
  const order = getProvidersInOrder(isIOS);
  const offered = order.filter((provider) => isOffered[provider]);

  // Four buttons don't fit in one row.
  if (isTablet && offered.length === order.length) {
    return [
      ['apple', 'google'],
      ['microsoft', 'skoletube'],
    ];
  }
  return [offered];
}
