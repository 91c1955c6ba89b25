import { useEffect, useState } from 'react';
import { keyValueStore } from '@/platform/keyValueStore';

const storageKey = '@corkel/main-app/formats-expanded';

type ExpandedSections = Record<string, boolean>;

/**
 * Which groups of formats are open. The simple ones are at each visit, the others as they were left. Nothing is known
 * until the stored state has been read; when it cannot be, the groups open and close by themselves.
 */
export function useExpandedSections(sections: readonly string[] | undefined) {
  const [expanded, setExpanded] = useState<ExpandedSections>();
  const names = sections?.join();

  useEffect(() => {
    if (names === undefined) return;
    let isWanted = true;
    const allOpen = Object.fromEntries(names.split(',').map((name) => [name, true]));
    keyValueStore
      .getItem(storageKey)
      .then((text) => isWanted && setExpanded({ ...allOpen, ...JSON.parse(text ?? '{}') }))
      .catch(() => {}); // damaged: the groups do without
    return () => {
      isWanted = false;
    };
  }, [names]);

  function expand(section: string, isExpanded: boolean) {
    const next = { ...expanded, [section]: isExpanded };
    setExpanded(next);
    const { simple, ...remembered } = next;
    // When it cannot be written, it lasts as long as the list.
    keyValueStore.setItem(storageKey, JSON.stringify(remembered)).catch(() => {});
  }

  return { expanded, expand };
}
