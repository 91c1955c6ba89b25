const gateway = 'http://10.0.0.5:4600';

it.each([
  [`${gateway}/_/elsewhere.test/page?a=1`, 'https://elsewhere.test/page?a=1'],
  [`${gateway}/_/elsewhere.test`, 'https://elsewhere.test/'],
  // All that Android tells of the page that a message comes from.
  [gateway, 'https://corkel.test'],
  ['about:blank', 'about:blank'],
])('a development build takes %s for %s', (address, realAddress) => {
  expect(onGateway().real(address)).toBe(realAddress);
});

/** The module reads its setting when it is loaded. */
function onGateway() {
  let reach!: typeof import('./reach');
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_GATEWAY: gateway });
  jest.isolateModules(() => {
    reach = jest.requireActual('./reach');
  });
  return reach;
}
