import type { Page } from '@playwright/test';
import { openVolcanoes } from './boardPage';
import {
  signInAndWait,
  currentRoute,
  expect,
  followLink,
  goBack,
  openScreen,
  test,
} from './fixtures';
import { requestAs } from './requestAs';

const mail = '/api/contact-us/mail';
const submit = (page: Page) => page.getByRole('button', { name: 'Submit' });
const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name: `${name} (required)` });
const message = (page: Page) => field(page, 'What is your question, comment, or issue?');

test("sends a guest's message to support, with details of the device", async ({
  page,
  log,
  viewport,
}) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Help' }).click();
  await page.getByRole('button', { name: 'Contact support' }).click();
  await field(page, 'Name').fill('Rosa');
  await message(page).fill('The map stays grey.');
  await field(page, 'Email address').fill('rosa@example.org');
  await expect(submit(page)).toBeDisabled();
  await page.getByRole('radio', { name: 'Bug Report' }).click();
  await field(page, 'Email address').fill('a@.b');
  await expect(submit(page)).toBeDisabled();
  await field(page, 'Email address').fill('rosa@example.org');
  await submit(page).click();
  await expect(page.getByText('Thank you for getting in touch!')).toBeVisible();

  const { headers, body } = log.last(mail)!;
  expect(headers).not.toHaveProperty('authorization');
  expect(body).toMatchObject({ name: 'Rosa', email: 'rosa@example.org', selected: 'Bug report' });
  const isTablet = viewport!.width >= 600 ? 'yes' : 'no';
  const lines = (body as { message: string }).message.split('\n');
  expect(lines[0]).toBe('The map stays grey.');
  expect(lines).toEqual(
    expect.arrayContaining([
      'User email: (none)',
      'User language: (unselected)',
      `Device is tablet: ${isTablet}`,
    ]),
  );

  await page.getByRole('button', { name: 'Go Home' }).click();
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'WelcomeScreen' });
});

test('fills in the name that the user has just changed in the settings', async ({ page }) => {
  await signInAndWait(page);
  const uri = 'https://corkel.test/dashboard/settings/basic';
  await openScreen(page, 'BlankScreen', { uri, title: 'Settings' });
  await requestAs(page, 'ada', 'POST', '/my/settings/basic', { name: 'Ada Berg' });
  // The dashboard reuses the user's data for a few seconds.
  await page.clock.setSystemTime(Date.now() + 10_000);
  await goBack(page);
  await page.getByTestId(/^(tab-bar-more|more-button)$/).click();
  await expect(page.getByLabel('Signed in as Ada Berg')).toBeVisible();
  await page.getByText('Feedback').click();
  await expect(field(page, 'Name')).toHaveValue('Ada Berg');
});

test('keeps a message to support that could not be sent, and lets the user send it again', async ({
  page,
  service,
  log,
}) => {
  await signInAndWait(page);
  await openScreen(page, 'ContactSupportScreen', { category: 'Billing', messageSuffix: 'Bill 12' });
  await expect(field(page, 'Name')).toHaveValue('Ada Lindqvist');
  await message(page).fill('Where is my bill?');

  const refusal = { status: 422, json: { error: 'We cannot read this address.' } };
  for (const [fault, reason] of [
    [refusal, 'We cannot read this address.'],
    [{ drop: 'request' }, /check your internet connection/],
  ] as const) {
    service.control.addFault({ path: mail, ...fault });
    await submit(page).click();
    await expect(page.getByText('Oops!')).toBeVisible();
    await expect(page.getByText(reason)).toBeVisible();
    await page.getByRole('button', { name: 'Okay' }).click();
    await expect(message(page)).toHaveValue('Where is my bill?');
    service.control.clearFaults();
  }
  await submit(page).click();
  await expect(page.getByText('Thank you for getting in touch!')).toBeVisible();
  expect(log.last(mail)?.body).toMatchObject({
    selected: 'Billing',
    message: expect.stringMatching(/^Where is my bill\?\n\nMOBILE[^]+\n\n\nBill 12$/),
  });
});

test('keeps an unsent message to support when links open boards, unless the user logs in there', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Help' }).click();
  await page.getByRole('button', { name: 'Contact support' }).click();
  await message(page).fill('The map stays grey.');
  await openVolcanoes(page);
  await goBack(page);
  await expect(message(page)).toHaveValue('The map stays grey.');

  await followLink(page, 'https://corkel.test/ann_okafor/report_card_drafts');
  await page.frameLocator('iframe').last().getByRole('link', { name: 'Log in' }).click();
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'WelcomeScreen' });
});
