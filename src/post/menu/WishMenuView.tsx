import { Fragment } from 'react';
import type {
  WishMenuColor,
  WishMenuColorItem,
  WishMenuItem,
  WishMenuManifest,
} from '@/surface/menu/WishMenuManifest';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { ScrollView, View } from '@/ui/primitives';
import { WishActionMenuItemView } from './WishActionMenuItemView';
import { WishColorMenuItemView } from './WishColorMenuItemView';

/** "default" shows cards in a sheet, and "compact" shows narrow rows in a popover. */
export type MenuStyle = 'default' | 'compact';

export type WishMenuViewProps = {
  manifest: WishMenuManifest;
  onPressActionItem: (item: WishMenuItem) => void;
  onPressColorItem: (item: WishMenuColorItem, color: WishMenuColor) => void;
  menuStyle?: MenuStyle;
  paddingBottom?: number;
  onContentSizeChange?: (size: { width: number; height: number }) => void;
};

const DefaultWishMenuSectionSeparator = () => <View className="h-4" />;
const DefaultWishMenuItemSeparator = () => <ItemSeparator className="mx-4" />;
const CompactWishMenuSectionSeparator = () => (
  <View className="h-2 bg-light-ui-200 dark:bg-dark-ui" />
);
const CompactWishMenuItemSeparator = () => <ItemSeparator className="ms-[42px]" />;

const menuStyles = {
  default: {
    list: 'px-4 pt-4',
    section: 'rounded-2xl overflow-hidden bg-light-ui-100 dark:bg-dark-ui-200',
    SectionSeparator: DefaultWishMenuSectionSeparator,
    ItemSeparator: DefaultWishMenuItemSeparator,
  },
  compact: {
    list: '',
    section: '',
    SectionSeparator: CompactWishMenuSectionSeparator,
    ItemSeparator: CompactWishMenuItemSeparator,
  },
} satisfies Record<MenuStyle, object>;

/** The items of a post's menu. Leaves out items whose type this version of the app doesn't support. */
export function WishMenuView({
  manifest,
  onPressActionItem,
  onPressColorItem,
  menuStyle = 'default',
  paddingBottom,
  onContentSizeChange,
}: WishMenuViewProps) {
  const { list, section, SectionSeparator, ItemSeparator } = menuStyles[menuStyle];
  const sections = manifest.items
    .map(({ key, menuItems }) => ({ key, rows: menuItems.filter(isKnown) }))
    .filter(({ rows }) => rows.length > 0);

  return (
    <ScrollView
      bounces={false}
      onContentSizeChange={(width, height) => onContentSizeChange?.({ width, height })}
    >
      <View className={list} style={{ paddingBottom }}>
        {sections.map(({ key, rows }, index) => (
          <Fragment key={key}>
            {index > 0 && <SectionSeparator />}
            <View className={section}>
              {rows.map((item, row) => (
                <Fragment key={item.key}>
                  {row > 0 && <ItemSeparator />}
                  {item.type === 'menu_item' ? (
                    <WishActionMenuItemView
                      item={item}
                      itemStyle={menuStyle}
                      onPress={() => onPressActionItem(item)}
                    />
                  ) : (
                    <WishColorMenuItemView
                      item={item}
                      itemStyle={menuStyle}
                      onPressChangeColor={(label) => {
                        const color = item.colors.find(
                          (one) => one.label === (label ?? 'no-color'),
                        );
                        if (color) onPressColorItem(item, color);
                      }}
                    />
                  )}
                </Fragment>
              ))}
            </View>
          </Fragment>
        ))}
      </View>
    </ScrollView>
  );
}

const isKnown = ({ type }: { type: string }) => type === 'menu_item' || type === 'color_menu_item';
