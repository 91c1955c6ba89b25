import { organisationLabel } from './organisationLabel';

it.each([
  ['Riverside', 'riverside'],
  ['https://riverside.corkel.test/dashboard', 'riverside'],
  ['riverside.corkel-dev.test', 'riverside'],
  ['http://riverside.corkel.org/a/b', 'riverside'],
  ['riverside.dev', 'riverside'],
])('finds the label in %s', (typed, label) => {
  expect(organisationLabel(typed)).toBe(label);
});
