/*
 * Checks how the text of a QR code becomes a server and how the staging headers are merged into
 * one. Expected settings such as the domain suffix are read from `Servers` instead of being
 * repeated here. The codes use the host `corkel.test`, which must equal the live server's
 * `rootHostName` for them to get past the host check.
 */
import { Servers } from '@/core/Servers';
import { parseServerCode, withStagingHeaders } from './customServers';

const headerNames = ['cf-access-client-secret', 'cf-access-client-id'];
const code = (query: string) => `https://corkel.test/_/custom_server?${query}`;

// The path must match exactly, so the trailing slash in the third row is enough for a rejection.
// Objects inherit a `constructor` property, so the last row fails if the lookup accepts inherited
// names.
it.each([
  ['plain text', 'QR code scanned does not contain a URL.'],
  ['https://foreign.test/_/custom_server?host=a&env=dev', /custom server info/],
  ['https://corkel.test/_/custom_server/?host=a&env=dev', /custom server info/],
  [code('host=a'), 'Custom server URL is malformed.'],
  [code('env=dev'), 'Custom server URL is malformed.'],
  [code('host=a&env=constructor'), 'Custom server URL is malformed.'],
])('rejects the QR code "%s"', (text, problem) => {
  expect(parseServerCode(text)).toEqual(expect.stringMatching(problem));
});

it('takes the host from the QR code, and the other settings from the built-in server that it names', () => {
  // `%3A` and `%2F` decode to ":" and "/", so the host may include a scheme and a port.
  expect(parseServerCode(code('host=http%3A%2F%2F10.0.0.2%3A3000&env=dev'))).toEqual({
    rootHostName: 'http://10.0.0.2:3000',
    tenantedDomainSuffix: Servers.dev.tenantedDomainSuffix,
  });
  const staging = parseServerCode(code('host=branch.test&env=staging'));
  expect(staging).toMatchObject({ rootHostName: 'branch.test' });
  expect(Object.keys((staging as typeof Servers.staging).apiClientInjectedHeaders)).toEqual(
    headerNames,
  );
});

it('adds the staging headers without overwriting existing ones', () => {
  // The first name differs from the expected key only in case, which shows that the server's own
  // value replaces the staging one instead of standing beside it.
  const own = { 'CF-Access-Client-Id': 'mine', 'X-Own': 'too' };
  const server = { ...Servers.dev, apiClientInjectedHeaders: own };
  expect(withStagingHeaders(server).apiClientInjectedHeaders).toEqual({
    'cf-access-client-secret': Servers.staging.apiClientInjectedHeaders['CF-Access-Client-Secret'],
    'cf-access-client-id': 'mine',
    'x-own': 'too',
  });
});
