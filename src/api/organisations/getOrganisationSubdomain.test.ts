import { getOrganisationSubdomain } from './getOrganisationSubdomain';

it.each([
  ['Riverside', 'riverside'],
  ['https://riverside.corkel.test/dashboard', 'riverside'],
  ['riverside.corkel-dev.test', 'riverside'],
  ['http://riverside.corkel.org/a/b', 'riverside'],
  ['riverside.dev', 'riverside'],
])("finds the organisation's subdomain in %s", (typed, subdomain) => {
  expect(getOrganisationSubdomain(typed)).toBe(subdomain);
});
