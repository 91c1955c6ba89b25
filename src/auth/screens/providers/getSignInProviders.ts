import type { LoginMethod } from '@/records/LoginMethod';
import type { TenantRecord } from '@/records/TenantRecord';
import { type LoginProvider, getProvidersInOrder } from '../../providers';

type SignInProvidersOptions = {
  tenantData?: Pick<TenantRecord, 'loginMethods' | 'enable_skoletube_login'>;
  authServices?: LoginMethod[];
  /** The app's language, such as "en" or "da-DK". Only Danish users see Skoletube, a Danish service for schools. */
  language: string;
  isIOS: boolean;
};

/**
 * Returns the providers that the organisation or the account can sign in with, in the order of their buttons. Returns
 * all providers if neither is known yet.
 */
export function getSignInProviders({
  tenantData,
  authServices,
  language,
  isIOS,
}: SignInProvidersOptions): LoginProvider[] {
  const methods = tenantData?.loginMethods ?? authServices;
  const isShown = (provider: LoginProvider) => {
    if (provider === 'skoletube') {
      return methods ? Boolean(tenantData?.enable_skoletube_login) : language.startsWith('da');
    }
    return !methods || methods.some(({ name }) => name === provider);
  };
  return getProvidersInOrder(isIOS).filter(isShown);
}

/** Returns an organisation's SAML logins. It can have several, each with its own name and page. */
export const getSamlMethods = (tenantData?: Pick<TenantRecord, 'loginMethods'>): LoginMethod[] =>
  tenantData?.loginMethods.filter(({ name }) => name.includes('saml')) ?? [];
