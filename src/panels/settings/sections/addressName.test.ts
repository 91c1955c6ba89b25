import { isNewName, nameProblem, nameToSave, presentName, shownLink } from './addressName';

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
])('the name %j: %s', (text, problem) => {
  expect(nameProblem(text, unnamed)).toBe(problem);
});

it.each([
  ['the present name stays', named, 'volcanoes', 'volcanoes'],
  ['another one is taken as it is', named, 'etna', 'etna'],
  ['without one, the public key', named, '', 'x7k2'],
  ['what the address ends with is no name of its own', unnamed, 'field-trip-x7k2', 'x7k2'],
])('%s', (_, names, text, saved) => {
  expect(nameToSave(text, names)).toBe(saved);
});

it('offers to save only what is new', () => {
  expect([presentName(named), presentName(unnamed)]).toEqual(['volcanoes', 'field-trip-x7k2']);
  expect(['volcanoes', 'etna', ''].map((text) => isNewName(text, named))).toEqual([
    false,
    true,
    true,
  ]);
  expect(['x7k2', 'field-trip-x7k2', 'etna'].map((text) => isNewName(text, unnamed))).toEqual([
    false,
    false,
    true,
  ]);
});

it.each([
  ['etna', 'corkel.test/ada/etna'],
  ['', 'corkel.test/ada/field-trip-x7k2'],
  ['x7k2', 'corkel.test/ada/field-trip-x7k2'],
])('shows the link with %j', (text, link) => {
  const board = {
    ...unnamed,
    wallNamespace: 'ada',
    wallFullLink: 'https://corkel.test/ada/volcanoes?a=1',
  };
  expect(shownLink(text, board)).toBe(link);
  expect(shownLink(text, { ...board, wallFullLink: '' })).toBe('');
});
