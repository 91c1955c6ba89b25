/*
 * Tests how locale names and language tags of many shapes lead to one supported locale, how the
 * device's list of languages is searched, and whether the resulting tags work with `Intl`. The
 * device's languages come from a mock, so each test can set its own list.
 */
import { getLocales } from 'expo-localization';
import { getDeviceLocale, languageTag, resolve, supportedLocales, upperCase } from './locales';

jest.mock('expo-localization', () => ({ getLocales: jest.fn() }));

it.each([
  ['de', 'de'],
  ['de-AT', 'de'],
  ['en_US', 'en'],
  ['en-GB', 'en_GB'],
  ['pt-PT', 'pt_BR'],
  ['nb-NO', 'no'],
  ['fil-PH', 'tl'],
  ['gl', 'gl_ES'],
  ['sr-Cyrl-RS', 'sr'],
  ['zh-Hant-HK', 'zh_TW'],
  ['zh-Hans-HK', 'zh_CN'],
  ['zh_TW', 'zh_TW'],
  ['zh', 'zh_CN'],
  ['mt-MT', 'en'],
  ['constructor', 'en'],
  ['', 'en'],
])('resolves the locale "%s" to "%s"', (name, locale) => {
  expect(resolve(name)).toBe(locale);
});

it("uses the first of the device's languages that the app supports", () => {
  const setDeviceLanguages = (...tags: string[]) =>
    jest.mocked(getLocales).mockReturnValue(tags.map((languageTag) => ({ languageTag })) as never);

  setDeviceLanguages('mt-MT', 'it-IT', 'en-US');
  // Unsupported Maltese is skipped instead of turning into the default "en", so Italian, the next
  // in the list, wins.
  expect(getDeviceLocale()).toBe('it');
  setDeviceLanguages('mt-MT');
  expect(getDeviceLocale()).toBe('en');
});

it('returns a language tag that `Intl` supports for every locale, and uses it to convert text to capitals', () => {
  const tags = Object.keys(supportedLocales).map(languageTag);
  // `supportedLocalesOf` leaves out tags it doesn't support, so an equal list means that none was
  // dropped.
  expect(Intl.DateTimeFormat.supportedLocalesOf(tags)).toEqual(tags);
  expect(upperCase('i', 'tr')).toBe('İ');
  expect(upperCase('i', 'en_US')).toBe('I');
});

it.each([
  ['origin', '_e'],
  ['', 'en'],
])('with the gateway "%s", resolves the pseudo-locale to "%s"', (gateway, locale) => {
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_GATEWAY: gateway });
  // The table of locales reads the variable once, when its module loads, so a fresh copy must load
  // after the change.
  jest.isolateModules(() => {
    expect(jest.requireActual<typeof import('./locales')>('./locales').resolve('_e')).toBe(locale);
  });
});
