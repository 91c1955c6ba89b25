import { findLinks } from './findLinks';

const all = { url: true, email: true, phone: true };
const links = (text: string) =>
  findLinks(text, all)
    .filter(({ href }) => href)
    .map(({ text: shown, href }) => [shown, href]);

it.each([
  [
    'See https://corkel.test/a?b=1#c.',
    [['https://corkel.test/a?b=1#c', 'https://corkel.test/a?b=1#c']],
  ],
  ['(www.corkel.test/maps)', [['www.corkel.test/maps', 'https://www.corkel.test/maps']]],
  [
    'https://a.test/Tree_(plant)!',
    [['https://a.test/Tree_(plant)', 'https://a.test/Tree_(plant)']],
  ],
  [
    '“https://a.test/x”、【b.org/次】。 c.org/y\u060c',
    [
      ['https://a.test/x', 'https://a.test/x'],
      ['b.org/次', 'https://b.org/次'],
      ['c.org/y', 'https://c.org/y'],
    ],
  ],
  [
    '見てhttps://a.test/x😂 ➡️www.corkel.test',
    [
      ['https://a.test/x', 'https://a.test/x'],
      ['www.corkel.test', 'https://www.corkel.test'],
    ],
  ],
  ['corkel.org/ann is ours', [['corkel.org/ann', 'https://corkel.org/ann']]],
  [
    'ann.lee@example.org, bo@b.dk',
    [
      ['ann.lee@example.org', 'mailto:ann.lee@example.org'],
      ['bo@b.dk', 'mailto:bo@b.dk'],
    ],
  ],
  ['Call +45 12 34 56 78 now', [['+45 12 34 56 78', 'tel:+4512345678']]],
  ['(555) 123-4567', [['(555) 123-4567', 'tel:5551234567']]],
  ['+44 (0)20 7946 0958', [['+44 (0)20 7946 0958', 'tel:+442079460958']]],
  ['+39 (0)6 1234567', [['+39 (0)6 1234567', 'tel:+39061234567']]],
  ['Tel-9876543210', [['9876543210', 'tel:9876543210']]],
  ['école.fr', [['école.fr', 'https://école.fr']]],
  [
    'Lies bücher.example.de/größe.',
    [['bücher.example.de/größe', 'https://bücher.example.de/größe']],
  ],
  ['2024-10-12, 12.10.2024 14:30, 2019-2020, 1234567, ID03-1234-5678', []],
  ['10.000.000 people, 1 000 000 boards, 3.14159265, ISBN 978-3-16-148410-0', []],
  ['Mozart (1756-1791), 1603-1868年, kl. 10.30-12.00, 08.30 - 16.30 น.', []],
  ['Well done.It was... 3.14 and v2.0.1', []],
])('in "%s", finds the links %j', (text, expected) => {
  expect(links(text)).toEqual(expected);
  expect(
    findLinks(text, all)
      .map((part) => part.text)
      .join(''),
  ).toBe(text);
});

it('finds the long address of a signed download, but does not search longer words, which would block the app', () => {
  const download = `https://a.test/?token=${'x'.repeat(3000)}`;
  const spam = 'https://a.test/'.repeat(1000);
  expect(links(`${spam} ${download}`)).toEqual([[download, download]]);
});

it.each([
  [{}, []],
  [{ email: true }, ['a@b.org']],
  [{ url: true }, ['https://b.org']],
])('finds only the requested kinds of links: %j', (kinds, expected) => {
  const found = findLinks('a@b.org or https://b.org', kinds).filter(({ href }) => href);
  expect(found.map(({ text }) => text)).toEqual(expected);
});
