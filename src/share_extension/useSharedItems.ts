import { useCallback, useRef, useState } from 'react';
import { getDataAsync } from '@/platform/shareExtension';
import { processSharedData, type SharedItem } from './sharedItems';

/** What another app shares: nothing until it is loaded. */
export function useSharedItems() {
  const [sharedItems, setSharedItems] = useState<SharedItem[]>([]);
  const loading = useRef<Promise<SharedItem[]>>(null);

  /** Whoever asks while a load runs gets its result: large files would be copied twice. */
  const fetchSharedItems = useCallback(() => {
    const load = async () => {
      const { files } = await getDataAsync();
      const items = await Promise.all(files.map(processSharedData));
      setSharedItems(items);
      return items;
    };
    loading.current ??= load().finally(() => (loading.current = null));
    return loading.current;
  }, []);

  return { sharedItems, fetchSharedItems };
}
