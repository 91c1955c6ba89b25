import { useEffect, useState } from 'react';
import { keyValueStore } from '@/platform/keyValueStore';

const storageKey = '@corkel/main-app/formats-expanded';

type ExpandedSections = Record<string, boolean>;

/**
 * Returns which groups of formats are expanded. The simple formats are always expanded at first, and the other groups
 * have their last state. Undefined until the stored state has been read. If it can't be read, the groups manage their
 * own state.
 */
export function useExpandedSections(sections: readonly string[] | undefined) {
  const [expanded, setExpanded] = useState<ExpandedSections>();
  const names = sections?.join();

  useEffect(() => {
    if (names === undefined) return;
    let isCurrent = true;
    const allOpen = Object.fromEntries(names.split(',').map((name) => [name, true]));
    keyValueStore
      .getItem(storageKey)
      .then((text) => isCurrent && setExpanded({ ...allOpen, ...JSON.parse(text ?? '{}') }))
      .catch(() => {}); // the stored text is damaged, so the groups manage their own state
    return () => {
      isCurrent = false;
    };
  }, [names]);

  function expand(section: string, isExpanded: boolean) {
    const next = { ...expanded, [section]: isExpanded };
    setExpanded(next);
    const { simple, ...savedSections } = next;
    // If this can't be saved, the state lasts until the list closes.
    keyValueStore.setItem(storageKey, JSON.stringify(savedSections)).catch(() => {});
  }

  return { expanded, expand };
}
