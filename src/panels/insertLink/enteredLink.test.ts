import { enteredLink } from './enteredLink';

it.each([
  ['http://museum.test/vol\ncano', 'https://museum.test/volcano'],
  ['mailto:ada@corkel.test', 'mailto:ada@corkel.test'],
  ['javascript:alert(1)', undefined],
  ['museum.test/volcano', undefined],
])('takes %j for %s', (text, link) => expect(enteredLink(text)).toBe(link));
