import { ConnectionConfigStore } from './connectionConfig';
import { hostUrl } from './hostUrl';

const server = { rootHostName: 'http://localhost:9000/', tenantedDomainSuffix: '.localhost:9000' };

it.each([
  ['http://localhost:9000/', 'http://localhost:9000'],
  ['localhost:9000', 'http://localhost:9000'],
  ['riverside.localhost:9000', 'http://riverside.localhost:9000'],
  ['notlocalhost:9000', 'https://notlocalhost:9000'],
  ['api.corkel.test', 'https://api.corkel.test'],
])('while an http server is selected, turns the host %s into the URL %s', (host, address) => {
  ConnectionConfigStore.setState({ server });
  expect(hostUrl(host)).toBe(address);
});
