import { AxeBuilder } from '@axe-core/playwright';
import { expect, type Page } from '@playwright/test';

type Violation = Awaited<ReturnType<AxeBuilder['analyze']>>['violations'][number]['nodes'][number];

/**
 * Violations that we accept, because these colours are fixed for the whole app. You can also add small buttons with a
 * hit slop, because browsers ignore it.
 */
const accepted: Record<string, string> = {
  'color-contrast #df236a on #f7f6f9': 'the same pink is used on white and on black',
  'color-contrast #df236a on #121115': 'the same pink is used on white and on black',
  'color-contrast #e1233b on #f7f6f9': 'the same red is used on white and on black',
  'color-contrast #e1233b on #f3f2f6': 'the same red is used on white and on black',
  'color-contrast #e1233b on #222026': 'the same red is used on white and on black',
  'color-contrast #e1233b on #1d1b20': 'the same red is used on white and on black',
  'color-contrast #ff4081 on #f4f4f4': 'the accent of the older panels',
  'color-contrast #ff4081 on #ffffff': 'the accent of the older panels',
  'color-contrast #ffffff on #ff4081': 'the accent of the older panels',
};

/** Checks the open dialog, or the whole page including what is below the fold, against WCAG 2.2, levels A and AA. */
export const expectAccessible = (page: Page) =>
  // Poll, because views that fade in reach their final contrast only at the end.
  expect.poll(() => findProblems(page)).toEqual([]);

async function findProblems(page: Page) {
  const axe = new AxeBuilder({ page })
    // This frame is transparent, and axe ignores the panel behind it.
    .exclude('[title="corkel.post.body"]')
    .options({ rules: { 'target-size': { enabled: true }, 'aria-dialog-name': { enabled: true } } })
    .withTags(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'])
    // By default, axe combines its results on a second page, which is only necessary for frames from other origins.
    // Here all frames have the same origin, and a check without the second page takes half the time.
    .setLegacyMode();
  const size = page.viewportSize()!;

  if (await page.getByRole('dialog').count()) axe.include('[role=dialog]');
  else await page.setViewportSize({ ...size, height: size.height + (await hiddenHeight(page)) });
  const { violations } = await axe.analyze();
  await page.setViewportSize(size);

  const problems = violations.flatMap(({ id, nodes }) =>
    nodes.map((node) => `${id} ${describeElement(node)}`),
  );
  return problems.filter((problem) => !(problem in accepted));
}

/** Identifies an element by its colours for a contrast violation, otherwise by its label or its HTML. */
function describeElement({ any, html }: Violation) {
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

/** Sets the user's text size, as in the settings of a phone or browser. Call this before opening the page. */
export async function enlargeText(page: Page, scale: number) {
  const session = await page.context().newCDPSession(page);
  await session.send('Page.setFontSizes', { fontSizes: { standard: 16 * scale } });
}

/** Returns the texts that extend past the sides of the window or are cut off at the bottom. */
export const findCutOffTexts = (page: Page) =>
  page.evaluate(() => {
    const texts = [...document.querySelectorAll<HTMLElement>('div[dir], h1[dir], button')].filter(
      (text) => text.innerText?.trim() && !text.closest('[aria-hidden=true]'),
    );
    const doesNotFit = (text: HTMLElement) => {
      const { left, right } = text.getBoundingClientRect();
      const { overflow, webkitLineClamp } = getComputedStyle(text);
      const end = overflow === 'visible' ? left + text.scrollWidth : right;
      const isCut = overflow === 'hidden' && webkitLineClamp === 'none';
      return (
        left < -1 || end > innerWidth + 1 || (isCut && text.scrollHeight > text.clientHeight + 2)
      );
    };
    return texts.filter(doesNotFit).map((text) => text.innerText);
  });
