import { embedCard, embedCode } from './embedCode';

it.each([embedCode, embedCard])('lets an address into the page only as an address', (snippet) => {
  const code = snippet('https://a.test/x?a=1&b="><script>alert(1)</script>');
  expect(code).toContain('src="https://a.test/x?a=1&amp;b=&quot;&gt;&lt;script&gt;');
  expect(code).not.toContain('<script');
});
