import { refusalOf } from './refusal';

const unexplained = 'Something went wrong. Please try again.';

it.each([
  [{ errors: [{ title: 'Forbidden', detail: 'You cannot do that.' }] }, 'You cannot do that.'],
  [{ errors: [{ title: 'Forbidden' }], data: {} }, 'Forbidden'],
  [{ errors: [null] }, unexplained],
  [{ error: 'Folder not found' }, 'Folder not found'],
  [{ error: { code: 12 } }, unexplained],
  [{ message: 'This board is private.', private: true }, 'This board is private.'],
  [{ message: null, private: false }, unexplained],
])('%j is a refusal: %s', (reply, text) => {
  expect(refusalOf(reply)).toBe(text);
});

it.each([
  [{ errors: [], error: '' }],
  [{ message: 'Saved' }],
  [{ id: 12, private: true }],
  [[]],
  [null],
  [undefined],
  ['error'],
])('%j is none', (reply) => {
  expect(refusalOf(reply)).toBeUndefined();
});
