import type { Page } from '@playwright/test';
import { post } from './boardPage';
import { expect, isPhone } from './fixtures';
import { stored } from './stored';

export const subject = (page: Page) => page.getByPlaceholder('Subject');

export const postBodyField = (page: Page) =>
  page.frameLocator('[title="Write something beautiful..."]').locator('trix-editor');

export async function openNewPost(page: Page) {
  await page.getByLabel('New post').click();
  await expect(subject(page)).toBeVisible();
  // On a tablet, the app focuses the subject a moment later. Wait for that, or it would take the focus from the field in
  // which the test types.
  if (!isPhone(page)) await expect(subject(page)).toBeFocused();
}

export async function editPost(page: Page, name: string) {
  await post(page, name).getByRole('button', { name: 'Post actions' }).click();
  await page.getByRole('button', { name: 'Edit post', exact: true }).last().click();
  await expect(subject(page)).toHaveValue(name);
}

/** Reopens a draft that was restored from local storage. Phones reopen it automatically. */
export async function reopenPost(page: Page, name: string) {
  if (page.viewportSize()!.width >= 600) {
    await page.getByRole('button', { name, exact: true }).last().click();
  }
  await expect(subject(page)).toHaveValue(name);
}

/** The stored drafts of the board that most tests use. */
export const storedDrafts = (page: Page) =>
  stored(page, 'values', '@corkel/main-app:post-modal:editing-posts:101');
