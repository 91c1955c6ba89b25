import { supportedLocales } from './locales';
// The linter mistakes these two files for the same one.
/* eslint-disable import/no-duplicates */
import { getPluralCategory as categoryOnDevice } from './plurals';
import { getPluralCategory as categoryInBrowser } from './plurals.web';

const counts = [...Array(130).keys(), -1, 1.5, 1000, 1_000_000, 2_000_000];

it.each(Object.keys(supportedLocales))(
  'uses the same plural forms on devices as in browsers: %s',
  (locale) => {
    expect(counts.map((count) => categoryOnDevice(locale, count))).toEqual(
      counts.map((count) => categoryInBrowser(locale, count)),
    );
  },
);
