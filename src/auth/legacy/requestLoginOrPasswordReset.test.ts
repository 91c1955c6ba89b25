import { parseSignInResult } from './requestLoginOrPasswordReset';

it.each([
  [200, { access_token: 'new' }, { token: 'new' }],
  [200, { credentials: { access_token: 'new' } }, { token: 'new' }],
  [200, { message: 'Sent', email: 'ada@corkel.test' }, { message: 'Sent' }],
  [200, { message: 'Not sent', error: 'No account' }, { error: 'No account' }],
  [401, { message: 'Too many attempts' }, { error: 'Too many attempts' }],
  [401, { error: 'No account', error_code: 'NO_USER' }, { error: 'No account' }],
  [401, { password: 'is too short' }, { error: 'is too short' }],
  [401, {}, { error: 'Sorry, the username or password was incorrect.' }],
])('converts a reply with the status %i and the body %j to %j', (status, reply, result) => {
  expect(parseSignInResult(reply, status === 200)).toEqual(result);
});
