import { parseEnteredUrl } from './parseEnteredUrl';

it.each([
  ['', undefined],
  ['two words', undefined],
  ['school', 'https://school/'],
  ['corkel.test/ada', 'https://corkel.test/ada'],
  ['http://corkel.test', 'http://corkel.test/'],
  ['corkel.test:8080/plan', 'https://corkel.test:8080/plan'],
  ['localhost:3000', 'https://localhost:3000/'],
  ['mailto:ada@corkel.test', 'mailto:ada@corkel.test'],
  ['tel:112', 'tel:112'],
])('parses "%s" as %s', (text, url) => {
  expect(parseEnteredUrl(text)).toBe(url);
});
