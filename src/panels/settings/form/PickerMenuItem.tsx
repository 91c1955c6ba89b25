import type { StyleProp, ViewStyle } from 'react-native';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { Icon } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { Slot, type SlotContent } from '@/ui/Slot';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { BaseMenuItem } from './BaseMenuItem';

type PickerMenuItemProps = {
  title: string;
  description?: string;
  /** Defaults to the text "None". */
  SelectedItem?: SlotContent;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A settings row that shows the current value and opens a panel for changing it. */
export function PickerMenuItem({
  title,
  description,
  SelectedItem,
  onPress,
  style,
}: PickerMenuItemProps) {
  const { p__ } = useTranslation();
  const { rtl } = useLocale();

  return (
    <BaseMenuItem
      pointerEvents="box-only"
      onPress={onPress}
      style={style}
      listItemProps={{
        title,
        subtitle: description,
        TrailingContent: (
          <View className="flex-row-natural items-center gap-x-2">
            {SelectedItem ? (
              <Slot content={SelectedItem} />
            ) : (
              <AppText variant="body-sm">{p__('picture', 'None')}</AppText>
            )}
            <Icon
              name={rtl ? 'chevron_left_left' : 'chevron_right_right'}
              size={16}
              className={secondaryTextClass}
            />
          </View>
        ),
      }}
    />
  );
}
