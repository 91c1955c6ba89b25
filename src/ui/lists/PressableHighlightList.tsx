import type { Ref } from 'react';
import {
  FlatList,
  RefreshControl,
  type FlatListProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { ItemSeparator } from '../fields/ItemSeparator';
import { useTailwind } from '../theme/TailwindContainer';
import {
  PressableHighlightListItem,
  type PressableHighlightListItemProps,
} from './PressableHighlightListItem';

type PressableHighlightListRow = PressableHighlightListItemProps & { id: string };

type PressableHighlightListProps = Omit<
  FlatListProps<PressableHighlightListRow>,
  'data' | 'renderItem' | 'onRefresh'
> & {
  ref?: Ref<FlatList<PressableHighlightListRow>>;
  data: readonly PressableHighlightListRow[];
  /** Called when the user pulls the list down. The list itself shows no refresh indicator. */
  onRefresh?: () => void;
  itemSeparatorStyle?: StyleProp<ViewStyle>;
};

const renderRow = ({ item }: { item: PressableHighlightListRow }) => <Row {...item} />;
const getRowKey = ({ id }: PressableHighlightListRow) => id;

export function PressableHighlightList({
  onRefresh,
  itemSeparatorStyle,
  ...props
}: PressableHighlightListProps) {
  return (
    <FlatList
      renderItem={renderRow}
      keyExtractor={getRowKey}
      ItemSeparatorComponent={
        <ItemSeparator className="ms-[46px] me-2" style={itemSeparatorStyle} />
      }
      keyboardShouldPersistTaps="always"
      refreshControl={
        onRefresh && (
          <RefreshControl
            onRefresh={onRefresh}
            refreshing={false}
            tintColor="transparent"
            colors={['transparent']}
            progressBackgroundColor="transparent"
          />
        )
      }
      {...props}
    />
  );
}

function Row({ id, listItemProps, ...props }: PressableHighlightListRow) {
  const tailwind = useTailwind();
  const paddingStyle = tailwind('ps-4', Boolean(listItemProps.TrailingContent) && 'pe-2');
  return (
    <PressableHighlightListItem
      testID={`list-item-${id}`}
      {...props}
      listItemProps={{
        ...listItemProps,
        contentContainerStyle: [paddingStyle, listItemProps.contentContainerStyle],
      }}
    />
  );
}
