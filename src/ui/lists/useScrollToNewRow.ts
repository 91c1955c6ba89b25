import { useEffect, useRef } from 'react';
import type { FlatList, FlatListProps } from 'react-native';

/**
 * Brings a row into view when it is the only one that has come since the last time. `ids` must stay the same list
 * until they change; `rowsBefore` says how many other rows stand above them.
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
    // The row is not drawn yet: once the list is near it, it is.
    list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
    setTimeout(() => scrollTo(index), 100);
  };
  return { ref: list, onScrollToIndexFailed };
}
