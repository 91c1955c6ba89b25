import { getRefusalReason } from './refusal';

const genericText = 'Something went wrong. Please try again.';

it.each([
  [{ errors: [{ title: 'Forbidden', detail: 'You cannot do that.' }] }, 'You cannot do that.'],
  [{ errors: [{ title: 'Forbidden' }], data: {} }, 'Forbidden'],
  [{ errors: [null] }, genericText],
  [{ error: 'Folder not found' }, 'Folder not found'],
  [{ error: { code: 12 } }, genericText],
  [{ message: 'This board is private.', private: true }, 'This board is private.'],
  [{ message: null, private: false }, genericText],
])('extracts the reason from the refusal %j: %s', (reply, text) => {
  expect(getRefusalReason(reply)).toBe(text);
});

it.each([
  [{ errors: [], error: '' }],
  [{ message: 'Saved' }],
  [{ id: 12, private: true }],
  [[]],
  [null],
  [undefined],
  ['error'],
])('does not treat %j as a refusal', (reply) => {
  expect(getRefusalReason(reply)).toBeUndefined();
});
