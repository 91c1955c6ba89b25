/*
 * Draws accounts and global folders as rows of a PressableHighlightList, each with a picture, a
 * title and a disclosure indicator. The item's kind decides the details: accounts add a subtitle
 * and tighter spacing, and folders show an icon in place of a picture.
 */
import type { ComponentProps } from 'react';
import { DisclosureIndicator } from '@/ui/lists/DisclosureIndicator';
import { ListItem } from '@/ui/lists/ListItem';
import { ListItemBackground } from '@/ui/lists/ListItemBackground';
import { PressableHighlightList } from '@/ui/lists/PressableHighlightList';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import type { AccountItem } from './useAccountItems';

/**
 * The rows are built from items, so data is left out. Other list props, such as onRefresh, pass
 * through.
 */
type AccountRowsProps = Omit<ComponentProps<typeof PressableHighlightList>, 'data'> & {
  items: AccountItem[];
  onPressItem: (item: AccountItem) => void;
};

export function AccountRows({ items, onPressItem, ...listProps }: AccountRowsProps) {
  const tailwind = useTailwind();
  return (
    <PressableHighlightList
      {...listProps}
      itemSeparatorStyle={tailwind('ms-[54px]')}
      data={items.map((item) => ({
        id: item.id,
        listItemProps: {
          title: item.title,
          titleProps: {
            variant: 'body-copy',
            style: tailwind(item.kind === 'account' && 'leading-5'),
          },
          Subtitle: item.kind === 'account' ? item.subtitle : undefined,
          LeadingContent: <AccountPicture item={item} />,
          TrailingContent: DisclosureIndicator,
          contentContainerStyle: tailwind(item.kind === 'account' && 'py-0.5'),
        },
        // The closure hands over the whole item, because opening it takes its kind and title as
        // well as its id.
        onPress: () => onPressItem(item),
      }))}
    />
  );
}

/**
 * Checking kind first lets TypeScript know whether the item has an icon or a picture. Without a
 * class, the image keeps its default shape.
 */
const AccountPicture = ({ item }: { item: AccountItem }) =>
  item.kind === 'folder' ? (
    <ListItemBackground>
      <ListItem.Icon name={item.icon} size={20} className={secondaryTextClass} />
    </ListItemBackground>
  ) : (
    <ListItem.Image source={item.picture} className={item.isSquare ? 'rounded-xl' : undefined} />
  );
