import { N__ } from '@/i18n/runtime';

export type LoginProvider = 'apple' | 'google' | 'microsoft' | 'skoletube';

export const getProvidersInOrder = (isIOS: boolean): LoginProvider[] =>
  isIOS
    ? ['apple', 'google', 'microsoft', 'skoletube']
    : ['google', 'microsoft', 'apple', 'skoletube'];

export const providerTitles: Record<LoginProvider, { login: string; signup: string }> = {
  apple: { login: N__('Sign in with Apple'), signup: N__('Sign up with Apple') },
  google: { login: N__('Log in with Google'), signup: N__('Sign up with Google') },
  microsoft: { login: N__('Log in with Microsoft'), signup: N__('Sign up with Microsoft') },
  skoletube: { login: N__('Log in with Skoletube'), signup: N__('Sign up with Skoletube') },
};
