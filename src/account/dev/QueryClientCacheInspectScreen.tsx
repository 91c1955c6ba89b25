/*
 * Shows the data of one cached query as indented JSON, with secrets masked, after looking it up by
 * the hash in the route's parameters.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMemo } from 'react';
import type { DevMenuParams } from '@/core/navigation/routes';
import { queryClient } from '@/core/queryClient';
import { ScrollView } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { maskSecrets } from './maskSecrets';

type Props = NativeStackScreenProps<DevMenuParams, 'QueryClientCacheInspectScreen'>;

export function QueryClientCacheInspectScreen({ route }: Props) {
  const { queryHash } = route.params;
  // Memoized so that the data stays visible after the cache has removed the query.
  const query = useMemo(() => queryClient.getQueryCache().get(queryHash), [queryHash]);
  // `JSON.stringify` returns undefined instead of a string when the query is missing or has no
  // data, and the fallback gives `maskSecrets` a text to work on.
  const text = JSON.stringify(query?.state.data, null, 2) ?? 'undefined';

  return (
    <ScrollView contentContainerClassName="p-4">
      <AppText variant="code">{maskSecrets(text)}</AppText>
    </ScrollView>
  );
}
