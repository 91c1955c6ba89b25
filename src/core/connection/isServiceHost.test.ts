import { ConnectionConfigStore } from './connectionConfig';
import { isServiceHost } from './isServiceHost';

beforeEach(() =>
  ConnectionConfigStore.setState({
    server: { rootHostName: 'http://localhost:9000', tenantedDomainSuffix: '' },
    tenant: { id: 5, domainName: 'boards.riverside.test' },
  }),
);

it.each([
  ['corkel.test', true],
  ['api.corkel.test', true],
  ['Riverside.Corkel.test:443', true],
  ['riverside.corkel-dev.test', true],
  ['boards.riverside.test', true],
  ['localhost:4600', true],
  ['corkel.test.evil.test', false],
  ['notcorkel.test', false],
  ['evil.test/.corkel.test', false],
  ['user@evil.test', false],
  ['', false],
])('"%s" belongs to the service: %s', (host, isOurs) => {
  expect(isServiceHost(host)).toBe(isOurs);
});
