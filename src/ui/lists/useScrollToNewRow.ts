import { useEffect, useRef } from 'react';
import type { FlatList, FlatListProps } from 'react-native';

/**
 * Scrolls to a new row when it is added, unless several are added at once. `rowsBefore` is the number of rows above
 * those in `ids`.
 */
export function useScrollToNewRow<Row>(ids: readonly number[], rowsBefore: number) {
  const list = useRef<FlatList<Row>>(null);
  const knownIds = useRef(ids);

  const scrollTo = (index: number) =>
    list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: true });

  useEffect(() => {
    const known = new Set(knownIds.current);
    knownIds.current = ids;
    const [newId, ...otherIds] = ids.filter((id) => !known.has(id));
    if (newId !== undefined && otherIds.length === 0) scrollTo(ids.indexOf(newId) + rowsBefore);
  }, [ids, rowsBefore]);

  const onScrollToIndexFailed: FlatListProps<Row>['onScrollToIndexFailed'] = ({
    index,
    averageItemLength,
  }) => {
    // The row isn't rendered yet. Jump close to it so that the list renders it, and then try again.
    list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
    setTimeout(() => scrollTo(index), 100);
  };
  return { ref: list, onScrollToIndexFailed };
}
