import type { Page } from '@playwright/test';
import { openVolcanoes } from './boardPage';
import { signInAndWait, expect, test } from './fixtures';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('deletes a draft only after a confirmation, and opens a draft while another post is being written', async ({
  page,
  service,
  viewport,
}) => {
  test.skip(viewport!.width >= 600, 'The composer of a tablet shows no drafts');
  const drafts = '/api/1/wish-drafts';
  await signInAndWait(page);
  const isList = /wish-drafts\?/;
  await page.route(isList, (route) => route.fulfill({ status: 500, json: { error: 'Busy.' } }));
  await page.goto('/?capabilities=postDrafts');
  await openVolcanoes(page);

  await page.getByLabel('New post').click();
  await page.getByPlaceholder('Subject').fill('Half a thought');
  await button(page, 'Drafts').click();
  await expect(button(page, 'Try again')).toBeVisible();
  await page.unroute(isList);
  await button(page, 'Try again').click();
  await expect(button(page, 'Open draft')).toHaveCount(2);

  const askToDelete = async () => {
    await button(page, 'Delete').nth(1).click();
    return page.getByRole('dialog', { name: 'Delete draft?' });
  };
  await (await askToDelete()).getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByText('Delete draft?')).toBeHidden();
  await expect(button(page, 'Open draft')).toHaveCount(2);

  service.control.addFault({
    method: 'DELETE',
    path: `${drafts}/*`,
    status: 422,
    json: { error: 'This draft is locked.' },
    times: 1,
  });
  await (await askToDelete()).getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('This draft is locked.')).toBeVisible();
  await button(page, 'Ok').or(button(page, 'Okay')).click();
  await expect(button(page, 'Open draft')).toHaveCount(2);
  await (await askToDelete()).getByRole('button', { name: 'Delete' }).click();
  await expect(button(page, 'Open draft')).toHaveCount(1);

  await button(page, 'Open draft').click();
  await expect(page.getByPlaceholder('Subject')).toHaveValue('Volcano quiz');

  // When the user closes the draft, the previous post reopens.
  await expect(button(page, 'Open draft')).toHaveCount(0);
  await button(page, 'Close').click();
  await button(page, 'Discard').click();
  await expect(page.getByPlaceholder('Subject')).toHaveValue('Half a thought');
});
