import { Fragment } from 'react';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';
import { ScrollView, View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';
import { LogoutButton } from '../more/LogoutButton';
import { UserControlButtons } from '../more/UserControlButtons';
import { UserDetails } from '../more/UserDetails';
import { useUserActionItems } from '../more/useUserActionItems';

type MoreMenuContentProps = {
  /** Closes the menu, and resolves when it has closed. The selected item's action runs only then. */
  close: () => Promise<void>;
};

export function MoreMenuContent({ close }: MoreMenuContentProps) {
  const tailwind = useTailwind();
  const selectedColorStyle = useSelectedTextColorStyle();
  const actionItems = useUserActionItems();

  return (
    <View className="flex-shrink">
      <UserDetails onPressItem={close} style={tailwind('p-4')} />
      <ItemSeparator />
      <ScrollView className="flex-shrink" contentContainerClassName="px-2">
        <UserControlButtons onPressItem={close} />
        {actionItems.map(({ id, title, icon, onPress }) => (
          <Fragment key={id}>
            <ItemSeparator className="mx-9" />
            <PressableHighlightListItem
              listItemProps={{
                title,
                titleProps: { variant: 'body-sm' },
                contentContainerStyle: tailwind('ps-3'),
                LeadingContent: (pressed) => (
                  <ListItem.Icon
                    name={icon}
                    size={20}
                    className="rtl:-scale-x-100"
                    style={pressed && selectedColorStyle}
                  />
                ),
              }}
              onPress={async () => {
                await close();
                onPress();
              }}
            />
          </Fragment>
        ))}
      </ScrollView>
      <ItemSeparator />
      <LogoutButton onPress={close} style={tailwind('m-4')} />
    </View>
  );
}
