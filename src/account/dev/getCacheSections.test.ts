/*
 * Checks the grouping of queries by namespace and the one-line format of their parameters.
 */
import { getCacheSections, formatQueryParams } from './getCacheSections';

/**
 * The hash is the JSON of the key, so the expected order can be read from the keys.
 */
const createQuery = (...queryKey: unknown[]) => ({ queryKey, queryHash: JSON.stringify(queryKey) });

it('groups queries by namespace, and lists those without one last', () => {
  // The second key has a namespace but no name after it, so it belongs with the queries without a
  // namespace.
  const keys = [
    ['fetchWall'],
    ['@corkel-rn/surface'],
    [{ id: 1 }],
    ['@corkel/main-app/fetchWallpapers/solidColors'],
    ['@corkel-rn/surface/fetchWall', 2],
    ['@corkel-rn/surface/fetchWall', 1],
  ];
  const sections = getCacheSections(keys.map((key) => createQuery(...key)));

  expect(
    sections.map(({ namespace, data }) => [namespace, ...data.map((row) => row.name)]),
  ).toEqual([
    ['@corkel-rn/surface', 'fetchWall', 'fetchWall'],
    ['@corkel/main-app', 'fetchWallpapers/solidColors'],
    ['No namespace', '["@corkel-rn/surface"]', '["fetchWall"]', '[{"id":1}]'],
  ]);
  // The query with parameter 1 was passed in last but comes first, because rows are sorted by
  // hash.
  expect(sections[0]!.data.map(({ query }) => query.queryKey[1])).toEqual([1, 2]);
});

it.each([
  [['name'], 'No parameters'],
  [['name', { id: 1 }], '{"id":1}'],
  [['name', 1, 'two'], '[1,"two"]'],
  [['name', undefined], 'undefined'],
])('formats the parameters of the query key %j as %s', (key, text) => {
  expect(formatQueryParams(createQuery(...key))).toBe(text);
});
