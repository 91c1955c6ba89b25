// Use a fixed server, because the app reads the selected one from the device's storage, which doesn't exist here.
jest.mock('@/core/connection/connectionConfig', () => ({
  getCurrentServer: () => ({ rootHostName: 'corkel.test', tenantedDomainSuffix: '.corkel.test' }),
  getCurrentTenant: () => null,
}));
