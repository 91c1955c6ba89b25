import { getPageSource } from './pageSource';

const credentials = { token: 'secret', injectedHeaders: { 'KV-Mobile-Version': '3.12.0' } };
const sent = { Authorization: 'Bearer secret', 'KV-Mobile-Version': '3.12.0' };

it.each([
  ['https://corkel.test/ann/plants', sent],
  ['https://riverside.corkel.test/', sent],
  ['https://foreign.test/corkel.test', {}],
  ['https://corkel.test@foreign.test/', {}],
])('sends these headers to %s: %j', (uri, headers) => {
  expect(getPageSource({ uri, ...credentials })).toMatchObject({ uri, headers });
  expect(Object.keys((getPageSource({ uri, ...credentials }) as any).headers)).toEqual(
    Object.keys(headers),
  );
});

it.each(['corkel.test', 'file:///data/secrets', 'javascript:alert(1)'])(
  'does not load %s',
  (uri) => {
    expect(getPageSource({ uri, ...credentials })).toBeUndefined();
  },
);

it('uses `url`, then `uri`, but never the URL in `source`', () => {
  const source = { uri: 'https://c.test/', headers: { A: 'b' } };
  expect(getPageSource({ url: 'https://a.test/', uri: 'https://b.test/', source })).toMatchObject({
    uri: 'https://a.test/',
    headers: { A: 'b' },
  });
  expect(getPageSource({ source })).toBeUndefined();
});
