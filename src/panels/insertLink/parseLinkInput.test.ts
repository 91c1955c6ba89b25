import { parseLinkInput } from './parseLinkInput';

it.each([
  ['http://museum.test/vol\ncano', 'https://museum.test/volcano'],
  ['mailto:ada@corkel.test', 'mailto:ada@corkel.test'],
  ['javascript:alert(1)', undefined],
  ['museum.test/volcano', undefined],
])('reads %j as %s', (text, link) => expect(parseLinkInput(text)).toBe(link));
