import { failureText, NoResponseError } from './failureText';
import { Refusal } from './refusal';

const generic = 'Something went wrong. Please try again.';

it.each([
  ['a missing error', undefined, generic],
  ['an exception', new TypeError('undefined is not a function'), generic],
  ['a failed connection', new NoResponseError('unreachable'), /check your internet connection/],
  ['a web page instead of JSON', new NoResponseError('unreadable'), /try again later/],
  ['a refusal', new Refusal('Name has already been taken'), 'Name has already been taken'],
  ['a refusal without a reason', new Refusal(), generic],
  [
    'an error caused by a refusal',
    new Error('Error fetching walls: 404', { cause: new Refusal('No such folder.') }),
    'No such folder.',
  ],
  ['a string', 'Invalid domain name', 'Invalid domain name'],
  ['an error response', { error: 'Not for guests' }, 'Not for guests'],
  ['a response that contains an exception', { error: new TypeError('Failed to fetch') }, generic],
  ['a response without a message', { error: { code: 12 } }, generic],
])('returns the text to show for %s', (_, failure, text) => {
  expect(failureText(failure)).toEqual(
    typeof text === 'string' ? text : expect.stringMatching(text),
  );
});
