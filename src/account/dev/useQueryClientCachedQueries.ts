import { useFocusEffect } from '@react-navigation/native';
import type { Query } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { queryClient } from '@/core/queryClient';

/** The queries in the cache as they were when the screen last came to the front. */
export function useQueryClientCachedQueries() {
  const [queries, setQueries] = useState<Query[]>([]);

  const refreshCache = useCallback(() => {
    const found = queryClient.getQueryCache().getAll();
    setQueries(found);
  }, []);
  useFocusEffect(refreshCache);

  return { queries, refreshCache };
}
