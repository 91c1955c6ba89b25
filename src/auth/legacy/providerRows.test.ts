import { providerRows } from './providerRows';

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
  ['everybody', { ...android, locale: 'en' }, [['google', 'microsoft', 'apple']]],
  ['everybody on an iPad', { ...iPad, locale: 'en' }, [['apple', 'google', 'microsoft']]],
  ['a Dane', { ...android, locale: 'da' }, [['google', 'microsoft', 'apple', 'skoletube']]],
  [
    'a Dane with a tablet',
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
  ['a school without any', { ...android, locale: 'en', tenantData: {} }, [[]]],
  [
    'a school with all, on a phone',
    { ...android, locale: 'en', tenantData: all },
    [['google', 'microsoft', 'apple', 'skoletube']],
  ],
])('offers %s', (_, offer, rows) => {
  expect(providerRows(offer)).toEqual(rows);
});
