import { board, getReceivedMessages, post } from './boardPage';
import { places } from '../service/data/places';
import { signInAndWait, expect, followLink, test } from './fixtures';

test('saves a post with a place on the map', async ({ page, log }, { project }) => {
  await signInAndWait(page);
  await followLink(page, 'https://corkel.test/ada/where_our_families_come_from');
  await post(page, 'Oaxaca').waitFor();
  await page.getByLabel('New post').click();
  await page.getByPlaceholder('Subject').fill('Where I read');

  const search = page.getByPlaceholder('Search a location');
  const chip = page.getByRole('button', { name: 'Location', exact: true });
  if (project.name === 'tablet') {
    await chip.click();
    await search.waitFor();
    await page.mouse.click(20, 400);
    await expect(search).toHaveCount(0);
  }
  await chip.click();
  // On a phone, the drawer moves up to make room for the keyboard.
  await expect.poll(async () => (await search.boundingBox())?.y).toBeLessThan(300);
  await search.fill('town');
  await page.getByText('Town Library, Market Square 3, Riverside').click();
  await expect(search).toHaveCount(0);
  await page.getByRole('button', { name: 'Market Square 3, Riverside', exact: true }).waitFor();
  const [searched] = log.all('/maps/api/place/autocomplete/json');
  expect(searched!.query).toMatchObject({ input: 'town', language: 'en' });
  expect(searched!.headers.authorization).toBeUndefined();

  await page.getByText('Publish').click();
  await post(page, 'Where I read').getByText('Market Square 3, Riverside').waitFor();
  const { lat: latitude, lng: longitude } = places.find(({ id }) => id === 'library')!;
  expect(await getReceivedMessages(page)).toContainEqual({
    via: 'dispatch',
    name: 'savePost',
    data: expect.objectContaining({ location_point: { latitude, longitude } }),
  });
});

test('adds a post to a new section, even if creating the section failed at first', async ({
  page,
  log,
  service,
}) => {
  await signInAndWait(page);
  await followLink(page, 'https://corkel.test/ann_okafor/shared_lesson_plans');
  await board(page).getByLabel('Add post').first().click();
  await page.getByPlaceholder('Subject').fill('Pond life');
  await page.getByRole('button', { name: 'Autumn' }).click();
  await page.getByRole('button', { name: 'New', exact: true }).click();
  const refusal = { json: { errors: [{ detail: 'Too many sections.' }] }, times: 1 };
  service.control.addFault({ method: 'POST', path: '/api/7/wall_sections', ...refusal });
  await page.getByPlaceholder('Section Title').fill('Summer');
  await page.getByRole('button', { name: 'Create' }).click();
  await page.getByText('Too many sections.').waitFor();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(page.getByPlaceholder('Section Title')).toHaveValue('Summer');
  await page.getByRole('button', { name: 'Create' }).click();
  await expect(page.getByRole('button', { name: 'New', exact: true })).toHaveCount(0);
  await page.getByRole('button', { name: 'Summer' }).waitFor();

  expect(log.last('/api/7/wall_sections')?.body).toMatchObject({ title: 'Summer' });

  await page.getByText('Publish').click();
  const summer = board(page).locator('section').filter({ hasText: 'Summer' });
  await expect(summer.getByRole('heading', { name: 'Pond life' })).toBeVisible();
});

test('publishes a post even if its section is deleted while the user is writing', async ({
  page,
  secondPage: ann,
}) => {
  const lessons = 'https://corkel.test/ann_okafor/shared_lesson_plans';
  await signInAndWait(page);
  await followLink(page, lessons);
  await board(page).getByLabel('Add post').first().click();
  await page.getByPlaceholder('Subject').fill('Pond life');
  await page.getByRole('button', { name: 'Autumn' }).waitFor();

  await signInAndWait(ann, 'ann_okafor');
  await followLink(ann, lessons);
  await board(ann).getByLabel('Section actions').first().click();
  await ann.getByText('Delete section').click();
  await ann.getByRole('button', { name: 'Delete', exact: true }).click();

  await page.getByRole('button', { name: 'Spring' }).waitFor();
  await page.getByText('Publish').click();
  await post(ann, 'Pond life').waitFor();
  await post(page, 'Pond life').waitFor();
});
