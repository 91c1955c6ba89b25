import { supportedLocales } from './locales';
// The linter takes the two halves for one file.
/* eslint-disable import/no-duplicates */
import { pluralCategory as categoryOnDevice } from './plurals';
import { pluralCategory as categoryInBrowser } from './plurals.web';

const counts = [...Array(130).keys(), -1, 1.5, 1000, 1_000_000, 2_000_000];

it.each(Object.keys(supportedLocales))('a device counts in %s as a browser does', (locale) => {
  expect(counts.map((count) => categoryOnDevice(locale, count))).toEqual(
    counts.map((count) => categoryInBrowser(locale, count)),
  );
});
