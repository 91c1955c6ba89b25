/*
 * Loads the shared data, and both returns the items and keeps them in state for rendering.
 */
import { useState } from 'react';
import { getDataAsync } from '@/platform/shareExtension';
import { processSharedData, type SharedItem } from './sharedItems';

/** `sharedItems` is empty until `fetchSharedItems` has loaded the items. */
export function useSharedItems() {
  const [sharedItems, setSharedItems] = useState<SharedItem[]>([]);

  // Each call creates new item objects. `useUpload` recognizes items by identity, so it would post
  // the items of a second call again.
  async function fetchSharedItems() {
    const { files } = await getDataAsync();
    // Keeps the order of the files.
    const items = await Promise.all(files.map(processSharedData));
    setSharedItems(items);
    return items;
  }

  return { sharedItems, fetchSharedItems };
}
