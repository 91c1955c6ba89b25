import { createContext, useContext, useMemo, type PropsWithChildren } from 'react';
import { hostUrl } from '../connection/hostUrl';
import { ApiClient, type ApiClientOptions } from './ApiClient';

const ApiClientContext = createContext<ApiClient | null>(null);

type ApiClientProviderProps = PropsWithChildren<{
  host: string;
  /** Another record, even an equal one, makes another client. */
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
  /** Without one, the host stays. */
  host?: string;
  /** Makes the options from those of the client above. Another function makes another client. */
  options?: (options: ApiClientOptions) => ApiClientOptions;
}>;

/** Gives a part of the app a client of its own, for a board that lies on another host. */
export function ApiClientExtensionProvider(props: ApiClientExtensionProviderProps) {
  const { host, options: extend, children } = props;
  const client = useApiClient();
  const options = useMemo(() => {
    // Another host may need another scheme, and says so itself.
    const { useUnsecuredHttp, ...options } = client.options ?? {};
    return extend ? extend(options) : options;
  }, [client, extend]);

  return (
    <ApiClientProvider host={host ? hostUrl(host) : client.scheme + client.host} options={options}>
      {children}
    </ApiClientProvider>
  );
}
