// The app keeps the selected server on the device.
jest.mock('@/core/connection/connectionConfig', () => ({
  getCurrentServer: () => ({ rootHostName: 'corkel.test', tenantedDomainSuffix: '.corkel.test' }),
  getCurrentTenant: () => null,
}));
