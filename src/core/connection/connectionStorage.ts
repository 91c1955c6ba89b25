import type { PersistStorage } from 'zustand/middleware';
import { secureStore } from '@/platform/secureStore';
import { headerSafeText, number, nullable, objectWith, recordOf, text } from '@/records/parsers';
import type { ServerConfig } from '../Servers';
import { persistedStorage } from '../store/persistedStorage';
import type { ConnectionConfigState, SelectedTenant } from './connectionConfig';

const parseHeaders = recordOf(headerSafeText);

function parseServer(value: unknown): ServerConfig | undefined {
  const { rootHostName, tenantedDomainSuffix, apiClientInjectedHeaders } =
    objectWith<ServerConfig>({
      rootHostName: text,
      tenantedDomainSuffix: text,
      apiClientInjectedHeaders: parseHeaders,
    })(value) ?? {};
  if (!rootHostName || tenantedDomainSuffix === undefined) return undefined;
  return {
    rootHostName,
    tenantedDomainSuffix,
    ...(apiClientInjectedHeaders && { apiClientInjectedHeaders }),
  };
}

function parseTenant(value: unknown): SelectedTenant | undefined {
  const tenant = objectWith<SelectedTenant>({ id: number, domainName: text })(value);
  return tenant?.id && tenant.domainName ? (tenant as SelectedTenant) : undefined;
}

const plainStorage = persistedStorage<ConnectionConfigState>(
  objectWith({ server: parseServer, tenant: nullable(parseTenant) }),
);

const headersKey = 'corkel.server-headers';

/**
 * Stores the selected server and organisation. The server's headers are in the secure store, because they contain the
 * secret for the server's gateway.
 */
export const connectionStorage: PersistStorage<ConnectionConfigState> = {
  ...plainStorage,

  async getItem(name) {
    const stored = await plainStorage.getItem(name);
    const { server } = stored?.state ?? {};
    if (!stored || !server?.apiClientInjectedHeaders) return stored;
    const headers = await readStoredHeaders();
    const restored = {
      ...stored,
      state: {
        ...stored.state,
        server: { ...server, apiClientInjectedHeaders: headers ?? server.apiClientInjectedHeaders },
      },
    };
    // An older version stored the headers with the server. Move them to the secure store.
    if (!headers) await connectionStorage.setItem(name, restored);
    return restored;
  },

  async setItem(name, value) {
    const { apiClientInjectedHeaders: headers, ...server } = value.state.server;
    const plain = headers ? { ...server, apiClientInjectedHeaders: {} } : server;
    await Promise.all([
      plainStorage.setItem(name, { ...value, state: { ...value.state, server: plain } }),
      headers
        ? secureStore.set(headersKey, JSON.stringify(headers))
        : secureStore.delete(headersKey),
    ]);
  },
};

async function readStoredHeaders() {
  try {
    return parseHeaders(JSON.parse((await secureStore.get(headersKey)) ?? 'null'));
  } catch {
    return {}; // requests fail without these headers, until a developer selects the server again
  }
}
