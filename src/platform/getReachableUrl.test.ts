const gateway = 'http://10.0.0.5:4600';

it.each([
  [`${gateway}/_/elsewhere.test/page?a=1`, 'https://elsewhere.test/page?a=1'],
  [`${gateway}/_/elsewhere.test`, 'https://elsewhere.test/'],
  // On Android, a message carries only the origin of the page that sent it.
  [gateway, 'https://corkel.test'],
  ['about:blank', 'about:blank'],
])('converts %s to %s in a development build', (address, realAddress) => {
  expect(loadWithGateway().getRealUrl(address)).toBe(realAddress);
});

/** Loads the module again, because it reads its setting only once. */
function loadWithGateway() {
  let urls!: typeof import('./getReachableUrl');
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_GATEWAY: gateway });
  jest.isolateModules(() => {
    urls = jest.requireActual('./getReachableUrl');
  });
  return urls;
}
