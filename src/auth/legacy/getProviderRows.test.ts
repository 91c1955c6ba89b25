import { getProviderRows } from './getProviderRows';

const [android, iPad, androidTablet] = [
  { isIOS: false, isTablet: false },
  { isIOS: true, isTablet: true },
  { isIOS: false, isTablet: true },
];
const all = {
  enable_apple_login: true,
  enable_google_login: true,
  enable_office365_login: true,
  enable_skoletube_login: true,
};

it.each([
  ['an English user', { ...android, locale: 'en' }, [['google', 'microsoft', 'apple']]],
  ['an English user with an iPad', { ...iPad, locale: 'en' }, [['apple', 'google', 'microsoft']]],
  ['a Danish user', { ...android, locale: 'da' }, [['google', 'microsoft', 'apple', 'skoletube']]],
  [
    'a Danish user with a tablet',
    { ...androidTablet, locale: 'da' },
    [
      ['apple', 'google'],
      ['microsoft', 'skoletube'],
    ],
  ],
  [
    'a school with one provider, in Danish',
    { ...androidTablet, locale: 'da', tenantData: { enable_google_login: true } },
    [['google']],
  ],
  ['a school without providers', { ...android, locale: 'en', tenantData: {} }, [[]]],
  [
    'a school with all providers, on a phone',
    { ...android, locale: 'en', tenantData: all },
    [['google', 'microsoft', 'apple', 'skoletube']],
  ],
])('returns the providers for %s', (_, options, rows) => {
  expect(getProviderRows(options)).toEqual(rows);
});
