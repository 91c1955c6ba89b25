import { getOrganisationSubdomain } from './getOrganisationSubdomain';

it.each([
  ['Riverside', 'riverside'],
  ['https://riverside.corkel.test/dashboard', 'riverside'],
  ['riverside.corkel-dev.test', 'riverside'],
  ['http://riverside.corkel.org/a/b', 'riverside'],
  ['riverside.dev', 'riverside'],
])('finds the organisation in %s', (typed, label) => {
  expect(getOrganisationSubdomain(typed)).toBe(label);
});
