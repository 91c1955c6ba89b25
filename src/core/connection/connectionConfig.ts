import { requireOptionalNativeModule } from 'expo-modules-core';
import { create, useStore } from 'zustand';
import { persist } from 'zustand/middleware';
import { Servers, type ServerConfig } from '../Servers';
import { connectionStorage } from './connectionStorage';

/** An organisation as returned by the service, but with camelCase keys. */
export type SelectedTenant = { id: number; domainName: string; name?: string | null } & Record<
  string,
  unknown
>;

export type ConnectionConfigState = { server: ServerConfig; tenant: SelectedTenant | null };
type ConnectionStore = ConnectionConfigState & {
  setServer: (server: ServerConfig) => void;
  setTenant: (tenant: SelectedTenant | null) => void;
};

type ServerModule = {
  setServer: (server: ServerConfig) => void;
  addListener: (event: 'SetServer', listener: (server: ServerConfig) => void) => void;
};

// The repository doesn't contain this native module, so this is null unless a build adds it.
const serverModule = requireOptionalNativeModule<ServerModule>('ConnectionConfiguration');

let markRestored = () => {};

/**
 * Resolves when the app has tried to read the selected server and organisation from storage. Requests that don't wait
 * for this may go to the wrong host.
 */
export const connectionRestored = new Promise<void>((resolve) => (markRestored = resolve));

export const ConnectionConfigStore = create<ConnectionStore>()(
  persist(
    (set) => ({
      server: Servers.live,
      tenant: null,
      setServer: (server) => set({ server }),
      setTenant: (tenant) => set({ tenant }),
    }),
    {
      name: '@corkel-rn/app-support/server',
      version: 1,
      onRehydrateStorage: () => markRestored,
      partialize: ({ server, tenant }) => ({ server, tenant }),
      storage: {
        ...connectionStorage,
        setItem: (name, value) => {
          notifyNativeModule(value.state.server);
          return connectionStorage.setItem(name, value);
        },
      },
    },
  ),
);

serverModule?.addListener('SetServer', (server) => {
  ConnectionConfigStore.getState().setServer(server);
});

function notifyNativeModule(server: ServerConfig) {
  const headers = Object.entries(server.apiClientInjectedHeaders ?? {});
  serverModule?.setServer({
    ...server,
    apiClientInjectedHeaders: Object.fromEntries(
      headers.map(([name, value]) => [name.toLowerCase(), value]),
    ),
  });
}

export const getCurrentServer = () => ConnectionConfigStore.getState().server;
export const getCurrentTenant = () => ConnectionConfigStore.getState().tenant;

/** The tenant ID of users who don't belong to an organisation. */
export const mainSiteId = 1;

export function useConnectionConfig() {
  const server = useStore(ConnectionConfigStore, (state) => state.server);
  const tenant = useStore(ConnectionConfigStore, (state) => state.tenant);
  return { ...server, tenant, tenantId: tenant?.id ?? mainSiteId };
}
export type ConnectionConfig = ReturnType<typeof useConnectionConfig>;
