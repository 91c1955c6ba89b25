import type { LoginMethod } from '@/records/LoginMethod';
import type { TenantRecord } from '@/records/TenantRecord';
import { type Provider, providersInOrder } from '../../providers';

type SignInProvidersOptions = {
  tenantData?: Pick<TenantRecord, 'loginMethods' | 'enable_skoletube_login'>;
  authServices?: LoginMethod[];
  /** The tag of the current language. Skoletube is a Danish service, so only users of the Danish app see it. */
  language: string;
  isIOS: boolean;
};

/** Returns the providers to offer, in order: those of the organisation or the account, or all if neither is known. */
export function getSignInProviders({
  tenantData,
  authServices,
  language,
  isIOS,
}: SignInProvidersOptions): Provider[] {
  const methods = tenantData?.loginMethods ?? authServices;
  const isShown = (provider: Provider) => {
    if (provider === 'skoletube') {
      return methods ? Boolean(tenantData?.enable_skoletube_login) : language.startsWith('da');
    }
    return !methods || methods.some(({ name }) => name === provider);
  };
  return providersInOrder(isIOS).filter(isShown);
}

/** Returns an organisation's SAML logins. It can have several, each with its own name and page. */
export const samlMethods = (tenantData?: Pick<TenantRecord, 'loginMethods'>): LoginMethod[] =>
  tenantData?.loginMethods.filter(({ name }) => name.includes('saml')) ?? [];
