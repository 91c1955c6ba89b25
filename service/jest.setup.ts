// The app reads the selected server from the device's storage, which doesn't exist in these tests. Use a fixed server
// instead.
jest.mock('@/core/connection/connectionConfig', () => ({
  getCurrentServer: () => ({ rootHostName: 'corkel.test', tenantedDomainSuffix: '.corkel.test' }),
  getCurrentTenant: () => null,
}));
