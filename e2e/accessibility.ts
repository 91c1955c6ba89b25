import { AxeBuilder } from '@axe-core/playwright';
import { expect, type Page } from '@playwright/test';

type Violation = Awaited<ReturnType<AxeBuilder['analyze']>>['violations'][number]['nodes'][number];

/**
 * What no screen has to mend, with the reason. A colour stands here when it is fixed for the whole app, a small
 * target when its hit slop, which a browser does not have, makes it large enough on a device.
 */
const accepted: Record<string, string> = {
  'color-contrast #df236a on #f7f6f9': 'the one pink has to be read on white and on black alike',
  'color-contrast #df236a on #121115': 'the one pink has to be read on white and on black alike',
  'color-contrast #e1233b on #f7f6f9': 'the one red has to be read on white and on black alike',
  'color-contrast #e1233b on #f3f2f6': 'the one red has to be read on white and on black alike',
  'color-contrast #e1233b on #222026': 'the one red has to be read on white and on black alike',
  'color-contrast #e1233b on #1d1b20': 'the one red has to be read on white and on black alike',
  'color-contrast #ff4081 on #f4f4f4': 'the accent of the older panels',
  'color-contrast #ff4081 on #ffffff': 'the accent of the older panels',
  'color-contrast #ffffff on #ff4081': 'the accent of the older panels',
};

/** WCAG 2.2, levels A and AA: the open window, or the whole page with what has yet to be scrolled to. */
export const expectAccessible = (page: Page) =>
  // What fades in has its colours only at the end.
  expect.poll(() => findProblems(page)).toEqual([]);

async function findProblems(page: Page) {
  const axe = new AxeBuilder({ page })
    // See-through, and judged without the panel beneath it.
    .exclude('[title="corkel.post.body"]')
    .options({ rules: { 'target-size': { enabled: true }, 'aria-dialog-name': { enabled: true } } })
    .withTags(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa']);
  const size = page.viewportSize()!;

  if (await page.getByRole('dialog').count()) axe.include('[role=dialog]');
  else await page.setViewportSize({ ...size, height: size.height + (await hiddenHeight(page)) });
  const { violations } = await axe.analyze();
  await page.setViewportSize(size);

  const problems = violations.flatMap(({ id, nodes }) =>
    nodes.map((node) => `${id} ${place(node)}`),
  );
  return problems.filter((problem) => !(problem in accepted));
}

/** Colours for a contrast, else the name of what is wrong, or its HTML. */
function place({ any, html }: Violation) {
  const colors = any[0]?.data;
  if (colors?.fgColor) return `${colors.fgColor} on ${colors.bgColor}`;
  return /aria-label="([^"]*)"/.exec(html)?.[1] ?? html;
}

const hiddenHeight = (page: Page) =>
  page.evaluate(() => {
    const views = [...document.querySelectorAll('*')];
    const scrolling = views.filter((view) => /auto|scroll/.test(getComputedStyle(view).overflowY));
    return Math.max(0, ...scrolling.map((view) => view.scrollHeight - view.clientHeight));
  });

/** The size that the person has chosen for texts, in a browser's settings as on a phone. Before the page is opened. */
export async function enlargeText(page: Page, scale: number) {
  const session = await page.context().newCDPSession(page);
  await session.send('Page.setFontSizes', { fontSizes: { standard: 16 * scale } });
}

/** Texts that reach over the sides of the window, or are cut in their height. */
export const textsThatDoNotFit = (page: Page) =>
  page.evaluate(() => {
    const texts = [...document.querySelectorAll<HTMLElement>('div[dir], h1[dir], button')].filter(
      (text) => text.innerText?.trim() && !text.closest('[aria-hidden=true]'),
    );
    const doesNotFit = (text: HTMLElement) => {
      const { left, right } = text.getBoundingClientRect();
      const { overflow, webkitLineClamp } = getComputedStyle(text);
      const reach = overflow === 'visible' ? left + text.scrollWidth : right;
      const isCut = overflow === 'hidden' && webkitLineClamp === 'none';
      return (
        left < -1 || reach > innerWidth + 1 || (isCut && text.scrollHeight > text.clientHeight + 2)
      );
    };
    return texts.filter(doesNotFit).map((text) => text.innerText);
  });
