import { type ReactElement, useContext } from 'react';
import type { FlatListProps, ListRenderItemInfo } from 'react-native';
import { Icon } from '../icons/Icon';
import { Pressable, type PressableProps } from '../primitives';
import { AppText } from '../text/AppText';
import { useTailwind } from '../theme/TailwindContainer';
import { innerFocusRing } from '../useFocusRing';
import { ListRendererContext } from './ListRendererContext';
import { QuarnelListDivider } from './QuarnelListDivider';

type Entry<Item> = Pick<ListRenderItemInfo<Item>, 'item' | 'index'>;
type Row = { title: string; accessory?: 'checkmark' };

type QuarnelListProps<Item> = Omit<FlatListProps<Item>, 'renderItem'> & {
  /** Returns the content of an item's row, or undefined to leave out the item. */
  renderItem: (entry: Entry<Item>) => Row | undefined;
  onPressItem?: (entry: Entry<Item>) => void;
};

/** A plain list of titles with optional check marks. */
export function QuarnelList<Item>({ renderItem, onPressItem, ...props }: QuarnelListProps<Item>) {
  const renderList = useContext(ListRendererContext);
  function renderRow({ item, index }: Entry<Item>): ReactElement | null {
    const row = renderItem({ item, index });
    const onPress = onPressItem && (() => onPressItem({ item, index }));
    return row ? <QuarnelListItem {...row} onPress={onPress} /> : null;
  }
  return renderList({
    ItemSeparatorComponent: QuarnelListDivider,
    // Let taps press a row even while the keyboard is open. By default, the first tap would only close the keyboard.
    keyboardShouldPersistTaps: 'handled',
    ...props,
    renderItem: renderRow,
  });
}

type QuarnelListItemProps = Row &
  Pick<PressableProps, 'onPress' | 'onPressIn' | 'onPressOut' | 'style'>;

export function QuarnelListItem({ title, accessory, style, ...props }: QuarnelListItemProps) {
  const tailwind = useTailwind();
  return (
    <Pressable
      {...props}
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityState={{ selected: accessory === 'checkmark' }}
      // Include the padding of the dividers in the touch area.
      hitSlop={{ top: 4, bottom: 4 }}
      className="min-h-10 flex-row-natural items-center px-3 py-1.5 rounded-xl"
      style={(state) => [
        state.pressed && tailwind('bg-light-ui-200 dark:bg-dark-ui-200'),
        innerFocusRing,
        typeof style === 'function' ? style(state) : style,
      ]}
    >
      <AppText variant="body-copy" numberOfLines={1} ellipsizeMode="tail" className="flex-shrink">
        {title}
      </AppText>
      {accessory === 'checkmark' && (
        <Icon
          name="checkmark"
          size={16}
          className="ms-3 text-selection-light dark:text-selection-dark"
        />
      )}
    </Pressable>
  );
}
