import { getHostPrefix } from './boardAddress';

it.each([
  [{ id: 5, links: { permanent: 'https://riverside.corkel.test/rosa/plants' } }, 'riverside.'],
  [{ id: 5, links: { permanent: '' } }, ''],
  [{}, ''],
])('returns the host of %j', (board, organisation) => {
  expect(getHostPrefix(board)).toBe(`https://${organisation}corkel.test`);
});
