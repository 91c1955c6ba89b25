import { useQuery, useQueryClient } from '@tanstack/react-query';
import { freshFor } from '../queryClient';
import { QueryKey } from '../QueryKey';
import {
  updateRemoteConfig,
  readRemoteValue,
  type RemoteValue,
  type RemoteValueKind,
} from './remoteConfig';

const configStaleTime = 10 * 60_000;

/** A schema for an object that the remote configuration stores as JSON. */
type Schema<Value> = { parse: (value: unknown) => Value };
type Kind<Value> = Value extends RemoteValue ? RemoteValueKind : Schema<Value>;

/** Returns a value from the remote configuration, or `initialValue` until it has been fetched. */
export function useRemoteConfig<Value>(key: string, kind: Kind<Value>, initialValue: Value): Value {
  const queryClient = useQueryClient();
  const queryKey = [QueryKey.fetchRemoteConfig, key];

  const { data } = useQuery({
    queryKey,
    queryFn: async () => {
      // If the request fails, use the values from the last successful one.
      await updateRemoteConfig().catch(() => {});
      const value = readValue(key, kind) as Value | undefined;
      return value ?? queryClient.getQueryData<Value>(queryKey) ?? initialValue;
    },
    initialData: () => initialValue,
    initialDataUpdatedAt: 0,
    staleTime: freshFor(configStaleTime),
  });
  return data as Value;
}

function readValue(key: string, kind: RemoteValueKind | Schema<unknown>): unknown {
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
