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
  const text = [translation.__('Hello'), __('Hello'), standard, rtl ? 'rtl' : 'ltr'].join(' ');
  shown.push(text);
  return <Text>{text}</Text>;
}

const app = (locale: string) => (
  <IntlProvider locale={locale}>
    <Greeting />
  </IntlProvider>
);

/** Puts a catalog behind a slow connection; the returned function lets it arrive, or fail. */
function aSlowCatalog(locale: string, hello: string) {
  let finish!: (works: boolean) => void;
  const connection = new Promise<boolean>((resolve) => (finish = resolve));
  translations[locale] = async () => {
    if (!(await connection)) throw new Error('offline');
    return { catalog: { Hello: hello } };
  };
  return (works = true) => act(async () => finish(works));
}

beforeEach(() => shown.splice(0));

it('keeps the old language until the new one has arrived, then changes at once', async () => {
  const germanArrives = aSlowCatalog('de', 'Hallo');
  const arabicArrives = aSlowCatalog('ar', 'مرحبا');
  const { rerender } = render(app('en'));
  rerender(app('de-AT'));
  await germanArrives();
  rerender(app('ar'));
  await arabicArrives();
  rerender(app('de'));

  expect([...new Set(shown)]).toEqual([
    'Hello Hello en ltr',
    'Hallo Hallo de ltr',
    'مرحبا مرحبا ar rtl',
  ]);
  expect(screen.getByText('Hallo Hallo de ltr')).toBeTruthy();
});

it('shows the language last chosen, whichever arrives last', async () => {
  const frenchArrives = aSlowCatalog('fr', 'Bonjour');
  const italianArrives = aSlowCatalog('it', 'Ciao');
  const { rerender } = render(app('fr'));
  rerender(app('it'));
  await italianArrives();
  await frenchArrives();
  expect(shown.every((text) => text.startsWith('Ciao Ciao'))).toBe(true);
  expect(screen.getByText('Ciao Ciao it ltr')).toBeTruthy();
});

it('starts in English when the texts cannot be loaded', async () => {
  const polishArrives = aSlowCatalog('pl', 'Cześć');
  const loading = loadCatalog('pl');
  await polishArrives(false);
  await loading;
  render(app('pl'));
  expect(shown[0]).toBe('Hello Hello pl ltr');
});
