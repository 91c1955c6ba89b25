import { failureText, NoAnswer } from './failureText';
import { Refusal } from './refusal';

const generic = 'Something went wrong. Please try again.';

it.each([
  ['nothing', undefined, generic],
  ['an exception', new TypeError('undefined is not a function'), generic],
  ['a request that got nowhere', new NoAnswer('unreachable'), /check your internet connection/],
  ['a web page in place of an answer', new NoAnswer('unreadable'), /try again later/],
  ['a refusal', new Refusal('Name has already been taken'), 'Name has already been taken'],
  ['a refusal without a reason', new Refusal(), generic],
  [
    'a report of a refusal',
    new Error('Error fetching walls: 404', { cause: new Refusal('No such folder.') }),
    'No such folder.',
  ],
  ['a sentence of ours', 'Invalid domain name', 'Invalid domain name'],
  ['a reply', { error: 'Not for guests' }, 'Not for guests'],
  ['a reply around an exception', { error: new TypeError('Failed to fetch') }, generic],
  ['a reply without a text', { error: { code: 12 } }, generic],
])('tells a person of %s', (_, failure, text) => {
  expect(failureText(failure)).toEqual(
    typeof text === 'string' ? text : expect.stringMatching(text),
  );
});
