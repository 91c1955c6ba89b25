import { useFocusEffect } from '@react-navigation/native';
import type { Query } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { queryClient } from '@/core/queryClient';

/** Returns the cached queries. The list updates only when the screen gains focus or `refreshCache` is called. */
export function useQueryClientCachedQueries() {
  const [queries, setQueries] = useState<Query[]>([]);

  const refreshCache = useCallback(() => setQueries(queryClient.getQueryCache().getAll()), []);
  useFocusEffect(refreshCache);

  return { queries, refreshCache };
}
