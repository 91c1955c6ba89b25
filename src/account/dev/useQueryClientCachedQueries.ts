import { useFocusEffect } from '@react-navigation/native';
import type { Query } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { queryClient } from '@/core/queryClient';

/** Returns the queries in the cache. The list updates when the screen gains focus. */
export function useQueryClientCachedQueries() {
  const [queries, setQueries] = useState<Query[]>([]);

  const refreshCache = useCallback(() => {
    const found = queryClient.getQueryCache().getAll();
    setQueries(found);
  }, []);
  useFocusEffect(refreshCache);

  return { queries, refreshCache };
}
