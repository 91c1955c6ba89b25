import { isURLBlacklisted } from './outsideLinks';

it.each([
  ['https://corkel.test/', true],
  ['https://corkel.test', false],
  ['about:blank', true],
  ['https://corkel.test/dashboard/settings', true],
  ['https://films.test/watch?autoplay=1', true],
  ['corkel://closed', true],
  ['https://foreign.test/', false],
])('%s stays in the app: %s', (url, isBlocked) => {
  expect(isURLBlacklisted(url)).toBe(isBlocked);
});
