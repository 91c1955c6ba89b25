import { shownProviders } from './shownProviders';

const methods = (...names: string[]) => names.map((name) => ({ name }));
const english = { language: 'en', isIOS: false };

it.each([
  ['everybody on Android', english, ['google', 'microsoft', 'apple']],
  ['everybody on iOS', { ...english, isIOS: true }, ['apple', 'google', 'microsoft']],
  [
    'everybody in Danish',
    { ...english, language: 'da-DK' },
    ['google', 'microsoft', 'apple', 'skoletube'],
  ],
  ['an account', { ...english, authServices: methods('password', 'google') }, ['google']],
  [
    'an account that only Skoletube knows',
    { ...english, language: 'da', authServices: methods('skoletube') },
    [],
  ],
  ['an account without any way', { ...english, authServices: [] }, []],
  [
    'an organisation',
    {
      ...english,
      tenantData: { loginMethods: methods('apple', 'saml_1'), enable_skoletube_login: true },
    },
    ['apple', 'skoletube'],
  ],
])('offers %s its providers', (_, choice, providers) => {
  expect(shownProviders(choice)).toEqual(providers);
});
