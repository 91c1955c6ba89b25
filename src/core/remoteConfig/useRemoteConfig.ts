import { useQuery, useQueryClient } from '@tanstack/react-query';
import { freshFor } from '../queryClient';
import { QueryKey } from '../QueryKey';
import {
  fetchAndActivate,
  readRemoteValue,
  type RemoteValue,
  type RemoteValueKind,
} from './remoteConfig';

const staysFresh = 10 * 60_000;

/** A record that remote configuration holds as JSON text. */
type Shape<Value> = { parse: (value: unknown) => Value };
type Kind<Value> = Value extends RemoteValue ? RemoteValueKind : Shape<Value>;

/** One value of remote configuration; the initial one until the first answer. */
export function useRemoteConfig<Value>(key: string, kind: Kind<Value>, initialValue: Value): Value {
  const queryClient = useQueryClient();
  const queryKey = [QueryKey.fetchRemoteConfig, key];

  const { data } = useQuery({
    queryKey,
    queryFn: async () => {
      // Without an answer the values that were fetched last stay in force.
      await fetchAndActivate().catch(() => {});
      const value = readValue(key, kind) as Value | undefined;
      return value ?? queryClient.getQueryData<Value>(queryKey) ?? initialValue;
    },
    initialData: () => initialValue,
    initialDataUpdatedAt: 0,
    staleTime: freshFor(staysFresh),
  });
  return data as Value;
}

function readValue(key: string, kind: RemoteValueKind | Shape<unknown>): unknown {
  if (typeof kind === 'string') return readRemoteValue(key, kind);
  const text = readRemoteValue(key, 'string');
  if (text === undefined) return undefined;
  try {
    return kind.parse(JSON.parse(text));
  } catch (error) {
    console.warn(`[useRemoteConfig] Failed to parse remote config value for key "${key}"`, error);
    return undefined;
  }
}
