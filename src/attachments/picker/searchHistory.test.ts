import { keyValueStore } from '@/platform/keyValueStore';
import {
  addRecentQuery,
  clearRecentQueries,
  getPersistedContentPickerSearchInfo,
  setRecentSearchProviderId,
} from './searchHistory';

const key = '@corkel/main-app/persistedContentPickerSearchInfo';

beforeEach(async () => {
  await keyValueStore.removeItem(key);
});

it('stores the last ten different queries, newest first', async () => {
  for (let n = 1; n <= 11; n += 1) await addRecentQuery(`query ${n}`);
  await addRecentQuery('query 5');
  const { recentQueries } = await getPersistedContentPickerSearchInfo();
  expect(recentQueries).toHaveLength(10);
  expect(recentQueries.slice(0, 2)).toEqual(['query 5', 'query 11']);
});

it('saves both of two simultaneous changes, and keeps the provider when the queries are cleared', async () => {
  await Promise.all([addRecentQuery('volcano'), setRecentSearchProviderId('gifSearch')]);
  expect(await getPersistedContentPickerSearchInfo()).toMatchObject({
    recentQueries: ['volcano'],
    recentSearchProviderId: 'gifSearch',
  });
  await clearRecentQueries();
  expect(await keyValueStore.getItem(key)).toBe(
    '{"version":3,"recentQueries":[],"recentSearchProviderId":"gifSearch"}',
  );
});

it('migrates the history of the previous version', async () => {
  const searches = [{ version: 2, searchQuery: 'cells' }, { version: 1, searchQuery: 'x' }, null];
  await keyValueStore.setItem(
    '@corkel/main-app:content-picker:recent-searches',
    JSON.stringify(searches),
  );
  await keyValueStore.setItem('@corkel/main-app:content-picker:last-used-provider', 'web');
  expect(await getPersistedContentPickerSearchInfo()).toEqual({
    version: 3,
    recentQueries: ['cells'],
    recentSearchProviderId: 'webSearch',
  });
});
