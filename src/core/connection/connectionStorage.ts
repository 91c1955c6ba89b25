import type { PersistStorage } from 'zustand/middleware';
import { secureStore } from '@/platform/secureStore';
import { headerText, number, orNull, record, recordOf, text } from '@/records/readers';
import type { ServerConfig } from '../Servers';
import { persistedStorage } from '../store/persistedStorage';
import type { ConnectionState, SelectedTenant } from './connectionConfig';

const readHeaders = recordOf(headerText);

function readServer(value: unknown): ServerConfig | undefined {
  const { rootHostName, tenantedDomainSuffix, apiClientInjectedHeaders } =
    record<ServerConfig>({
      rootHostName: text,
      tenantedDomainSuffix: text,
      apiClientInjectedHeaders: readHeaders,
    })(value) ?? {};
  if (!rootHostName || tenantedDomainSuffix === undefined) return undefined;
  return {
    rootHostName,
    tenantedDomainSuffix,
    ...(apiClientInjectedHeaders && { apiClientInjectedHeaders }),
  };
}

function readTenant(value: unknown): SelectedTenant | undefined {
  const tenant = record<SelectedTenant>({ id: number, domainName: text })(value);
  return tenant?.id && tenant.domainName ? (tenant as SelectedTenant) : undefined;
}

const plainStorage = persistedStorage<ConnectionState>(
  record({ server: readServer, tenant: orNull(readTenant) }),
);

const headersName = 'corkel.server-headers';

/** Keeps the connection as plain text, but the headers of a server in the key store: they open its gateway. */
export const connectionStorage: PersistStorage<ConnectionState> = {
  ...plainStorage,

  async getItem(name) {
    const stored = await plainStorage.getItem(name);
    const { server } = stored?.state ?? {};
    if (!stored || !server?.apiClientInjectedHeaders) return stored;
    const headers = await storedHeaders();
    const whole = {
      ...stored,
      state: {
        ...stored.state,
        server: { ...server, apiClientInjectedHeaders: headers ?? server.apiClientInjectedHeaders },
      },
    };
    // An older version kept them beside the server.
    if (!headers) await connectionStorage.setItem(name, whole);
    return whole;
  },

  async setItem(name, value) {
    const { apiClientInjectedHeaders: headers, ...server } = value.state.server;
    const plain = headers ? { ...server, apiClientInjectedHeaders: {} } : server;
    await Promise.all([
      plainStorage.setItem(name, { ...value, state: { ...value.state, server: plain } }),
      headers
        ? secureStore.set(headersName, JSON.stringify(headers))
        : secureStore.delete(headersName),
    ]);
  },
};

async function storedHeaders() {
  try {
    return readHeaders(JSON.parse((await secureStore.get(headersName)) ?? 'null'));
  } catch {
    return {}; // The server then refuses the app, and a developer chooses it again.
  }
}
