/*
 * Renders a small component under `IntlProvider` and records the text of every render, so the
 * tests can check the states in between as well as the last one. Catalogs are replaced with ones
 * that finish loading on demand, which puts the order of loading under each test's control. Loaded
 * catalogs stay in memory between tests, so each test loads languages that no other test uses.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { translations } from './catalogs';
import { IntlProvider, useLocale, useTranslation } from './IntlProvider';
import { loadCatalog } from './loadCatalog';
import { __ } from './runtime';

const shown: string[] = [];

function Greeting() {
  const translation = useTranslation();
  const { rtl, standard } = useLocale();
  // Joins a text from the context with one from the global `__`, so a render in which the two
  // disagree about the language would record mixed words.
  const text = [translation.__('Hello'), __('Hello'), standard, rtl ? 'rtl' : 'ltr'].join(' ');
  shown.push(text);
  return <Text>{text}</Text>;
}

const app = (locale: string) => (
  <IntlProvider locale={locale}>
    <Greeting />
  </IntlProvider>
);

/** Replaces a catalog with one that loads only when the test calls the returned function. `false` makes it fail. */
function createSlowCatalog(locale: string, hello: string) {
  let finish!: (isSuccessful: boolean) => void;
  const connection = new Promise<boolean>((resolve) => (finish = resolve));
  translations[locale] = async () => {
    if (!(await connection)) throw new Error('offline');
    return { catalog: { Hello: hello } };
  };
  return (isSuccessful = true) => act(async () => finish(isSuccessful));
}

beforeEach(() => shown.splice(0));

it('keeps the old language until the new one has loaded, then changes all texts together', async () => {
  const loadGerman = createSlowCatalog('de', 'Hallo');
  const loadArabic = createSlowCatalog('ar', 'مرحبا');
  const { rerender } = render(app('en'));
  rerender(app('de-AT'));
  await loadGerman();
  rerender(app('ar'));
  await loadArabic();
  rerender(app('de'));

  // The set drops repeated texts but keeps their first order, so the return to German adds no
  // fourth entry.
  expect([...new Set(shown)]).toEqual([
    'Hello Hello en ltr',
    'Hallo Hallo de ltr',
    'مرحبا مرحبا ar rtl',
  ]);
  expect(screen.getByText('Hallo Hallo de ltr')).toBeTruthy();
});

it('shows the last selected language, even if another one finishes loading after it', async () => {
  const loadFrench = createSlowCatalog('fr', 'Bonjour');
  const loadItalian = createSlowCatalog('it', 'Ciao');
  const { rerender } = render(app('fr'));
  rerender(app('it'));
  await loadItalian();
  await loadFrench();
  // French is ready last, but the effect's cleanup has already cleared its `isCurrent`, so its
  // result is ignored.
  expect(shown.every((text) => text.startsWith('Ciao Ciao'))).toBe(true);
  expect(screen.getByText('Ciao Ciao it ltr')).toBeTruthy();
});

it('starts in English if the texts of the language cannot be loaded', async () => {
  const loadPolish = createSlowCatalog('pl', 'Cześć');
  const loading = loadCatalog('pl');
  await loadPolish(false);
  await loading;
  render(app('pl'));
  // A failed load still marks the language as loaded, so the first render has English texts with
  // the Polish tag.
  expect(shown[0]).toBe('Hello Hello pl ltr');
});
