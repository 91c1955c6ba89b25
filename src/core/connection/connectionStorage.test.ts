import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import { connectionStorage } from './connectionStorage';

const secrets = new Map<string, string>();
jest.mock('@/platform/secureStore', () => ({ secureStore: {} }));

beforeEach(() => {
  secrets.clear();
  Object.assign(secureStore, {
    get: async (name: string) => secrets.get(name) ?? null,
    set: async (name: string, secret: string) => void secrets.set(name, secret),
    delete: async (name: string) => void secrets.delete(name),
  });
});

const server = {
  rootHostName: 'staging.test',
  tenantedDomainSuffix: '.staging.test',
  apiClientInjectedHeaders: { 'CF-Access-Client-Secret': 'gateway' },
};
const connection = { state: { server, tenant: null }, version: 1 };

it('stores the gateway headers only in the secure store', async () => {
  await connectionStorage.setItem('connection', connection);
  expect(await keyValueStore.getItem('connection')).not.toContain('gateway');
  expect(await connectionStorage.getItem('connection')).toEqual(connection);

  const { apiClientInjectedHeaders: _, ...serverWithoutHeaders } = server;
  await connectionStorage.setItem('connection', {
    ...connection,
    state: { server: serverWithoutHeaders, tenant: null },
  });
  expect(secrets.size).toBe(0);
});

it('moves headers that an older version stored with the server to the secure store', async () => {
  await keyValueStore.setItem('connection', JSON.stringify(connection));
  expect(await connectionStorage.getItem('connection')).toEqual(connection);
  expect(await keyValueStore.getItem('connection')).not.toContain('gateway');
  expect(await connectionStorage.getItem('connection')).toEqual(connection);
});
