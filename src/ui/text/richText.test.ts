/*
 * Tests the HTML parser from two sides: a table compares the joined text of the runs, and a second
 * test checks styles, links and mentions run by run.
 */
import { parseRichText } from './richText';

const getText = (html: string) =>
  parseRichText(html)
    .map(({ text }) => text)
    .join('');

// Whitespace directly inside a list is dropped, and each list numbers its own items, so "Paper" is
// 3 despite the nested bullet.
it.each([
  ['<p>One</p>\n<p>Two</p>\n', 'One\nTwo'],
  ['<div>One<br>Two<br></div><div><br></div><div>Three</div>', 'One\nTwo\n\nThree'],
  [
    'Buy:<ol><li>Ink</li><li><p>Pens</p><ul>\n<li>red</li></ul></li><li>Paper</li></ol>Thanks',
    'Buy:\n1. Ink\n2. Pens\n• red\n3. Paper\nThanks',
  ],
  ['<ul><li></li><li>Ink</li></ul>', '• \n• Ink'],
  ['<blockquote>To be</blockquote>or not', 'To be\nor not'],
  ['a\r\r\nb', 'a \nb'],
  ['a < b &amp;&amp; &lt;i&gt;', 'a < b && <i>'],
  ['One<script>alert(1)</script><!-- two -->', 'One'],
])('converts %j to the text %j', (html, text) => {
  expect(getText(html)).toBe(text);
});

it('returns the text styles, link and mention of each run', () => {
  const [bold, link, person] = parseRichText(
    '<strong><em>a</em></strong><a href="https://a.test">b</a><span data-mentionee-username="ann" data-mentionee-display-name="Ann &quot;A&quot;">x</span>',
  );
  // Marks go from the outer tag to the inner one. `toEqual` ignores the run's undefined
  // `hyperlink`.
  expect(bold).toEqual({ text: 'a', textStyles: ['bold', 'italic'] });
  expect(link).toMatchObject({ textStyles: ['underline'], hyperlink: 'https://a.test' });
  expect(person).toMatchObject({ text: 'Ann "A"', mention: { mentioneeUsername: 'ann' } });
});
