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
  ['2024-10-12, 12.10.2024, 2019-2020, 1234567', []],
  ['Well done.It was... 3.14 and v2.0.1', []],
])('%s', (text, expected) => {
  expect(links(text)).toEqual(expected);
  expect(
    findLinks(text, all)
      .map((part) => part.text)
      .join(''),
  ).toBe(text);
});

it('finds only the kinds that are asked for', () => {
  const text = 'a@b.org or https://b.org';
  expect(findLinks(text, {})).toEqual([{ text }]);
  expect(findLinks(text, { email: true })).toHaveLength(2);
});
