import { useEffect, useState } from 'react';
import { keyValueStore } from '@/platform/keyValueStore';

const storageKey = '@corkel/main-app/formats-expanded';

type ExpandedSections = Record<string, boolean>;

/**
 * Returns which groups of formats are expanded, as the user last left them. The simple formats always start expanded.
 * If the stored state can't be read, `expanded` stays undefined, and each group manages its own state.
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
    // Ignore errors. At worst, the user has to expand or collapse the section again next time.
    keyValueStore.setItem(storageKey, JSON.stringify(savedSections)).catch(() => {});
  }

  return { expanded, expand };
}
