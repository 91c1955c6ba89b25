import { parseUrlInput } from './parseUrlInput';

it.each([
  [' HTTPS://Museum.test/vol cano.jpg\n', 'https://museum.test/volcano.jpg'],
  ['https://museum.test', 'https://museum.test/'],
  ['museum.test', undefined],
  [' \n', undefined],
])('reads %j as %s', (text, address) => expect(parseUrlInput(text)).toBe(address));
