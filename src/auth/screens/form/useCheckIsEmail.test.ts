import { useCheckIsEmail } from './useCheckIsEmail';

it.each([
  ['a@b.c', true],
  ['a@b@c.d', true],
  ['@b.c', false],
  ['a@.c', false],
  ['a@b.', false],
  ['a.b@c', false],
  ['ab', false],
  ['', false],
])('checks whether "%s" is an email address: %s', (text, isEmail) => {
  expect(useCheckIsEmail(text)).toBe(isEmail);
});
