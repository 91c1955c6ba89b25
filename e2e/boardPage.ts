import type { Page } from '@playwright/test';

export const volcanoes = 'https://corkel.test/ada/volcanoes';

/** The web page of the board that is open. */
export const board = (page: Page) => page.frameLocator('[title="corkel.webview"]').last();

export const post = (page: Page, subject: string) =>
  board(page)
    .getByRole('article')
    .filter({ has: page.getByRole('heading', { name: subject }) });
