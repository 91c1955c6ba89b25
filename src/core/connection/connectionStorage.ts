import type { PersistStorage } from 'zustand/middleware';
import { secureStore } from '@/platform/secureStore';
import { headerText, number, nullable, record, recordOf, text } from '@/records/parsers';
import type { ServerConfig } from '../Servers';
import { persistedStorage } from '../store/persistedStorage';
import type { ConnectionState, SelectedTenant } from './connectionConfig';

const parseHeaders = recordOf(headerText);

function parseServer(value: unknown): ServerConfig | undefined {
  const { rootHostName, tenantedDomainSuffix, apiClientInjectedHeaders } =
    record<ServerConfig>({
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
  const tenant = record<SelectedTenant>({ id: number, domainName: text })(value);
  return tenant?.id && tenant.domainName ? (tenant as SelectedTenant) : undefined;
}

const plainStorage = persistedStorage<ConnectionState>(
  record({ server: parseServer, tenant: nullable(parseTenant) }),
);

const headersKey = 'corkel.server-headers';

/**
 * Stores the selected server and organisation. The server's headers are in the secure store, because they contain the
 * secret for the server's gateway.
 */
export const connectionStorage: PersistStorage<ConnectionState> = {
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
