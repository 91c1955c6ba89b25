/*
 * Checks the text for errors, lists, service replies and plain values, including the falsy ones
 * that give an empty string.
 */
import { formatError } from './formatError';

/**
 * A new `Error` gets a stack by itself, so it's emptied here to reach the cases that use the
 * message alone.
 */
const withoutStack = (message: string) => Object.assign(new Error(message), { stack: '' });

it.each([
  ['an error with its stack', { message: 'a', stack: 'at b' }, 'a\nat b'],
  ['a stack without a message', { message: '', stack: 'at b' }, 'at b'],
  ['an error without a stack', withoutStack('a'), 'a'],
  ['a list of errors', [withoutStack('a'), withoutStack('b')], 'a\n\nb'],
  [
    'an error response from the service',
    { error: 'no', status: 403 },
    '{"error":"no","status":403}',
  ],
  ['a string', 'a', 'a'],
  ['null', null, ''],
  ['zero', 0, ''],
  ['a number', 42, '42'],
])('formats %s', (_, value, text) => {
  expect(formatError(value)).toBe(text);
});
