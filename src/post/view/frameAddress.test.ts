import { withAccessToken } from './frameAddress';

const frame = 'https://corkel.test/ada/volcanoes/frames/body/7';

it.each([
  [frame, 'secret', `${frame}?access_token=secret`],
  [`${frame}?a=b&access_token=old`, 'secret', `${frame}?a=b&access_token=secret`],
  [frame, null, frame],
  ['/frames/body/7', 'secret', '/frames/body/7'],
  ['https://foreign.test/frames/body/7', 'secret', 'https://foreign.test/frames/body/7'],
])('%s with the token %s becomes %s', (address, token, expected) => {
  expect(withAccessToken(address, token)).toBe(expected);
});
