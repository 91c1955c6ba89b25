/*
 * Checks which providers are offered for different languages, platforms, accounts and
 * organisations.
 */
import { getSignInProviders } from './getSignInProviders';

/**
 * Builds login methods that have only a name: `methods('apple', 'saml_1')` gives `[{ name: 'apple'
 * }, { name: 'saml_1' }]`.
 */
const methods = (...names: string[]) => names.map((name) => ({ name }));
const english = { language: 'en', isIOS: false };

// The order matters, because `toEqual` compares arrays by position: Apple comes first on iOS but
// after Google and Microsoft on Android. `password` and `saml_1` must not appear in the results.
it.each([
  ['English users on Android', english, ['google', 'microsoft', 'apple']],
  ['English users on iOS', { ...english, isIOS: true }, ['apple', 'google', 'microsoft']],
  [
    'Danish users',
    { ...english, language: 'da-DK' },
    ['google', 'microsoft', 'apple', 'skoletube'],
  ],
  [
    'an account with a password and Google',
    { ...english, authServices: methods('password', 'google') },
    ['google'],
  ],
  [
    'an account with only Skoletube',
    { ...english, language: 'da', authServices: methods('skoletube') },
    [],
  ],
  ['an account without providers', { ...english, authServices: [] }, []],
  [
    'an organisation',
    {
      ...english,
      tenantData: { loginMethods: methods('apple', 'saml_1'), enable_skoletube_login: true },
    },
    ['apple', 'skoletube'],
  ],
])('returns the providers for %s', (_, options, providers) => {
  expect(getSignInProviders(options)).toEqual(providers);
});
