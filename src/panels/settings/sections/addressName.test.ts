import {
  isNewAddressName,
  getAddressNameProblem,
  getAddressNameToSave,
  getCurrentAddressName,
  getShownLink,
} from './addressName';

const named = { wallName: 'volcanoes', wallPublicKey: 'x7k2', defaultName: 'volcanoes' };
const unnamed = { wallName: 'x7k2', wallPublicKey: 'x7k2', defaultName: 'field-trip-x7k2' };

it.each([
  ['a'.repeat(50), undefined],
  ['a'.repeat(51), 'Up to 50 characters.'],
  ['é'.repeat(51), 'Up to 50 characters.'],
  ['field-trip-x7k2', undefined],
  ['field-trip', 'Letters, numbers and underscore (_) only'],
  ['vulkán', 'Letters, numbers and underscore (_) only'],
  ['', undefined],
])('finds the problem with the name %j: %s', (text, problem) => {
  expect(getAddressNameProblem(text, unnamed)).toBe(problem);
});

it.each([
  ['the current name', named, 'volcanoes', 'volcanoes'],
  ['a new name', named, 'etna', 'etna'],
  ['the public key for an empty field', named, '', 'x7k2'],
  ['the public key for the default name', unnamed, 'field-trip-x7k2', 'x7k2'],
])('returns the name to save: %s', (_, names, text, saved) => {
  expect(getAddressNameToSave(text, names)).toBe(saved);
});

it('treats only a name that differs from the current one as new', () => {
  expect([getCurrentAddressName(named), getCurrentAddressName(unnamed)]).toEqual([
    'volcanoes',
    'field-trip-x7k2',
  ]);
  expect(['volcanoes', 'etna', ''].map((text) => isNewAddressName(text, named))).toEqual([
    false,
    true,
    true,
  ]);
  expect(
    ['x7k2', 'field-trip-x7k2', 'etna'].map((text) => isNewAddressName(text, unnamed)),
  ).toEqual([false, false, true]);
});

it.each([
  ['etna', 'corkel.test/ada/etna'],
  ['', 'corkel.test/ada/field-trip-x7k2'],
  ['x7k2', 'corkel.test/ada/field-trip-x7k2'],
])('shows the link for the name %j as %s', (text, link) => {
  const board = {
    ...unnamed,
    wallNamespace: 'ada',
    wallFullLink: 'https://corkel.test/ada/volcanoes?a=1',
  };
  expect(getShownLink(text, board)).toBe(link);
  expect(getShownLink(text, { ...board, wallFullLink: '' })).toBe('');
});
