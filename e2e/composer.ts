import type { Page } from '@playwright/test';
import { post } from './boardPage';
import { expect } from './corkel';
import { stored } from './stored';

export const subject = (page: Page) => page.getByPlaceholder('Subject');

export const body = (page: Page) =>
  page.frameLocator('[title="Write something beautiful..."]').locator('trix-editor');

export async function beginPost(page: Page) {
  await page.getByLabel('New post').click();
  await expect(subject(page)).toBeVisible();
}

export async function editPost(page: Page, name: string) {
  await post(page, name).getByRole('button', { name: 'Post actions' }).click();
  await page.getByRole('button', { name: 'Edit post', exact: true }).last().click();
  await expect(subject(page)).toHaveValue(name);
}

/** Goes on with a post that came back from the device: a phone opens it by itself. */
export async function reopenPost(page: Page, name: string) {
  if (page.viewportSize()!.width >= 600) {
    await page.getByRole('button', { name, exact: true }).last().click();
  }
  await expect(subject(page)).toHaveValue(name);
}

/** What the device keeps of the posts on the board of most tests. */
export const storedDrafts = (page: Page) =>
  stored(page, 'values', '@corkel/main-app:post-modal:editing-posts:101');
