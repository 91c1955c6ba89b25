/*
 * Checks how getLinkTarget sorts own, other-edition and unrelated links.
 */
import { getLinkTarget } from './getLinkTarget';

const own = 'https://corkel.test/my/settings/basic';
const isOwnPage = (url: string) => url === own;

// The last row proves the order of the checks: the communications panel wins even over an own
// page.
it.each([
  ['basic', own, undefined],
  ['basic', 'https://riverside.corkel-satchelon.test/home', undefined],
  ['basic', 'https://blog.test/', 'outside'],
  ['communications', 'https://blog.test/', 'board'],
  ['communications', own, 'board'],
])('on the page "%s", the target of the link %s is: %s', (panel, url, target) => {
  expect(getLinkTarget(url, { panel, isOwnPage })).toBe(target);
});
