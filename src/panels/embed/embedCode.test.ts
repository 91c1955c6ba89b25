import { embedCard, embedCode } from './embedCode';

it.each([embedCode, embedCard])('escapes the URL, so that it cannot inject HTML', (snippet) => {
  const code = snippet('https://a.test/x?a=1&b="><script>alert(1)</script>');
  expect(code).toContain('src="https://a.test/x?a=1&amp;b=&quot;&gt;&lt;script&gt;');
  expect(code).not.toContain('<script');
});
