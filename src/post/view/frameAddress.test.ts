import { withAccessToken } from './frameAddress';

const frame = 'https://corkel.test/ada/volcanoes/frames/body/7';

it.each([
  ['a frame', frame, `${frame}?access_token=secret`],
  [
    'a frame with an old token',
    `${frame}?a=b&access_token=old`,
    `${frame}?a=b&access_token=secret`,
  ],
])('adds the token to the URL of %s', (_, address, expected) => {
  expect(withAccessToken(address, 'secret')).toBe(expected);
});

it.each([
  ['there is no token', frame, null],
  ['the URL has no host', '/frames/body/7', 'secret'],
  ['the frame is on a foreign host', 'https://foreign.test/frames/body/7', 'secret'],
])('does not change the URL if %s', (_, address, token) => {
  expect(withAccessToken(address, token)).toBe(address);
});
