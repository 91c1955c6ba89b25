import type { LoginMethod } from '@/records/LoginMethod';
import type { TenantRecord } from '@/records/TenantRecord';
import { type Provider, providersInOrder } from '../../providers';

type Choice = {
  tenantData?: Pick<TenantRecord, 'loginMethods' | 'enable_skoletube_login'>;
  authServices?: LoginMethod[];
  /** The language's standard tag: Skoletube is a Danish service. */
  language: string;
  isIOS: boolean;
};

/** The providers to offer, in order: those of the organisation or the account, else all. */
export function shownProviders({ tenantData, authServices, language, isIOS }: Choice): Provider[] {
  const methods = tenantData?.loginMethods ?? authServices;
  const isShown = (provider: Provider) => {
    if (provider === 'skoletube') {
      return methods ? Boolean(tenantData?.enable_skoletube_login) : language.startsWith('da');
    }
    return !methods || methods.some(({ name }) => name === provider);
  };
  return providersInOrder(isIOS).filter(isShown);
}

/** An organisation can have several, each with a name and a page of its own. */
export const samlMethods = (tenantData?: Pick<TenantRecord, 'loginMethods'>): LoginMethod[] =>
  tenantData?.loginMethods.filter(({ name }) => name.includes('saml')) ?? [];
