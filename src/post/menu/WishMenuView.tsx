import { ScrollView } from 'react-native';
import type {
  WishMenuColor,
  WishMenuColorItem,
  WishMenuItem,
  WishMenuManifest,
} from '@/surface/menu/WishMenuManifest';
import { View } from '@/ui/primitives';
import { WishActionMenuItemView } from './WishActionMenuItemView';
import { WishColorMenuItemView } from './WishColorMenuItemView';

/** Cards in a sheet, or narrow rows in a popover. */
export type MenuStyle = 'default' | 'compact';

export type WishMenuViewProps = {
  manifest: WishMenuManifest;
  onPressActionItem: (item: WishMenuItem) => void;
  onPressColorItem: (item: WishMenuColorItem, color: WishMenuColor) => void;
  menuStyle?: MenuStyle;
  /** Below the last row. */
  paddingBottom?: number;
  onContentSizeChange?: (size: { width: number; height: number }) => void;
};

const looks = {
  default: {
    list: 'px-4 pt-4 gap-4',
    group: 'rounded-2xl overflow-hidden bg-light-ui-100 dark:bg-dark-ui-200',
    groupLine: '',
    rowLine: 'mx-4',
  },
  compact: {
    list: '',
    group: '',
    groupLine: 'h-2 bg-light-ui-200 dark:bg-dark-ui',
    rowLine: 'ms-[42px]',
  },
} satisfies Record<MenuStyle, object>;

/** The groups of a post's menu. What this app does not know yet is left out. */
export function WishMenuView({
  manifest,
  onPressActionItem,
  onPressColorItem,
  menuStyle = 'default',
  paddingBottom,
  onContentSizeChange,
}: WishMenuViewProps) {
  const look = looks[menuStyle];
  const groups = manifest.items
    .map(({ key, menuItems }) => ({ key, rows: menuItems.filter(isKnown) }))
    .filter(({ rows }) => rows.length > 0);

  return (
    <ScrollView
      bounces={false}
      onContentSizeChange={(width, height) => onContentSizeChange?.({ width, height })}
    >
      <View className={look.list} style={{ paddingBottom }}>
        {groups.map(({ key, rows }, group) => (
          <View key={key} className={look.group}>
            {group > 0 && <View className={look.groupLine} />}
            {rows.map((item, row) => (
              <View key={item.key}>
                {row > 0 && (
                  <View
                    className={['h-hairline bg-dark-text-400 dark:bg-light-text-400', look.rowLine]}
                  />
                )}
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
                      const color = item.colors.find((one) => one.label === (label ?? 'no-color'));
                      if (color) onPressColorItem(item, color);
                    }}
                  />
                )}
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const isKnown = ({ type }: { type: string }) => type === 'menu_item' || type === 'color_menu_item';
