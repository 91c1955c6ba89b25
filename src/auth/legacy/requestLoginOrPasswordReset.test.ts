import { parseSignInResult } from './requestLoginOrPasswordReset';

it.each([
  [{ access_token: 'new' }, { token: 'new' }],
  [{ credentials: { access_token: 'new' } }, { token: 'new' }],
  [{ message: 'Sent', email: 'ada@corkel.test' }, { message: 'Sent' }],
  [{ message: 'Not sent', error: 'No account' }, { error: 'No account' }],
  [{ error: 'No account', error_code: 'NO_USER' }, { error: 'No account' }],
  [{ password: 'is too short' }, { error: 'is too short' }],
  [{}, { error: 'Sorry, the username or password was incorrect.' }],
])('parses %j as %j', (reply, result) => {
  expect(parseSignInResult(reply)).toEqual(result);
});
