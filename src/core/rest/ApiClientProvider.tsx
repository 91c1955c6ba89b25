import { createContext, useContext, useMemo, type PropsWithChildren } from 'react';
import { hostUrl } from '../connection/hostUrl';
import { ApiClient, type ApiClientOptions } from './ApiClient';

const ApiClientContext = createContext<ApiClient | null>(null);

type ApiClientProviderProps = PropsWithChildren<{
  host: string;
  /** Memoize this object, because every new one creates a new client. */
  options?: ApiClientOptions;
}>;

export function ApiClientProvider({ host, options, children }: ApiClientProviderProps) {
  const client = useMemo(() => new ApiClient(host, options), [host, options]);
  return <ApiClientContext value={client}>{children}</ApiClientContext>;
}

export function useApiClient(): ApiClient {
  const client = useContext(ApiClientContext);
  if (!client) throw new Error('useApiClient needs an ApiClientProvider above it');
  return client;
}

type ApiClientExtensionProviderProps = PropsWithChildren<{
  /** Defaults to the parent client's host. */
  host?: string;
  /**
   * Returns the new client's options, based on the parent client's. Memoize this function, because every new one
   * creates a new client.
   */
  options?: (options: ApiClientOptions) => ApiClientOptions;
}>;

/** Gives a part of the app its own client, for example for a board on another host. */
export function ApiClientExtensionProvider(props: ApiClientExtensionProviderProps) {
  const { host, options: extend, children } = props;
  const client = useApiClient();
  const options = useMemo(() => {
    // Don't inherit `useUnsecuredHttp`, because the host's URL already contains the right scheme.
    const { useUnsecuredHttp, ...options } = client.options ?? {};
    return extend ? extend(options) : options;
  }, [client, extend]);

  return (
    <ApiClientProvider host={host ? hostUrl(host) : client.scheme + client.host} options={options}>
      {children}
    </ApiClientProvider>
  );
}
