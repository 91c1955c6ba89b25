/*
 * Checks which parts of a text or a nested record are masked and, just as important, which stay
 * readable for diagnosis. The first table goes through the text patterns and their limits, such as
 * escaped quotes, text that is cut off and status codes. The second test covers the names of
 * fields.
 */
import { withoutSecrets } from './withoutSecrets';

// `authCode` is a secret name but `errorCode` isn't, because a bare `code` counts only at the
// start of a word. `/oauth?code=abc&state=1` has no scheme, so its query isn't removed as a whole:
// only the value up to `&` is masked.
it.each([
  ['Failed: https://corkel.test/a/b?email=ann#top again', 'Failed: https://corkel.test/a/b again'],
  ['corkel://?code=abc&state=1', 'corkel://'],
  ['{"access_token":"abc","user":7}', '{"access_token":"•••","user":7}'],
  ['{"password":"my \\"dog\\" Rex"}', '{"password":"•••"}'],
  [
    String.raw`{"body":"{\"password\":\"my \\\"dog\\\" Rex\",\"user\":7}"}`,
    String.raw`{"body":"{\"password\":\"•••\",\"user\":7}"}`,
  ],
  [String.raw`cut off: {\"access_token\":\"abc`, String.raw`cut off: {\"access_token\":\"•••`],
  ['Authorization: Basic dXNlcjpwYXNz', 'Authorization: •••'],
  ['password: correct horse\nuser: 7', 'password: •••\nuser: 7'],
  ['password=correct horse&user=7', 'password=•••&user=7'],
  ['token=abc was refused', 'token=••• was refused'],
  ['No user has the oauth_token abc.def', 'No user has the oauth_token •••'],
  ['The access_token is missing', 'The access_token is missing'],
  ['{"authCode":"a","errorCode":"NO_USER"}', '{"authCode":"•••","errorCode":"NO_USER"}'],
  ['/oauth?code=abc&state=1', '/oauth?code=•••&state=1'],
  ['Authorization: Bearer abc.def', 'Authorization: Bearer •••'],
  ['Request failed with code: 503', 'Request failed with code: 503'],
  ['Unexpected token < in JSON at position 0', 'Unexpected token < in JSON at position 0'],
])('hides only the secrets in %s', (text, expected) => {
  expect(withoutSecrets(text)).toBe(expected);
});

// `hasToken` matches the pattern for secret names too, but only strings are masked, so `true`
// remains. The `url` has a harmless name and loses its query through the text patterns.
it('hides the values of secret fields, at any depth', () => {
  const report = {
    breadcrumbs: [{ data: { url: 'https://corkel.test/a?b=c', status_code: 200 } }],
    request: { headers: { Authorization: 'abc', Accept: 'application/json' } },
    params: { code: 'abc', code_verifier: 'def', hasToken: true, refreshToken: 'ghi' },
  };
  expect(withoutSecrets(report)).toEqual({
    breadcrumbs: [{ data: { url: 'https://corkel.test/a', status_code: 200 } }],
    request: { headers: { Authorization: '•••', Accept: 'application/json' } },
    params: { code: '•••', code_verifier: '•••', hasToken: true, refreshToken: '•••' },
  });
});
