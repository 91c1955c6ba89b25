import type { Page } from '@playwright/test';
import { post } from './boardPage';
import { expect } from './fixtures';
import { stored } from './stored';

export const subject = (page: Page) => page.getByPlaceholder('Subject');

export const postBodyField = (page: Page) =>
  page.frameLocator('[title="Write something beautiful..."]').locator('trix-editor');

export async function openNewPost(page: Page) {
  await page.getByLabel('New post').click();
  await expect(subject(page)).toBeVisible();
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
