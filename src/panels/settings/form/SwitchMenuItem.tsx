import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { getInertProps } from '@/platform/getInertProps';
import { Switch } from '@/ui/fields/Switch';
import { View } from '@/ui/primitives';
import { BaseMenuItem } from './BaseMenuItem';
import { useAnimateFieldToggle } from './useAnimateFieldToggle';

type SwitchMenuItemProps = {
  title: string;
  description?: string;
  extraDescription?: string;
  extraDescriptionStyle?: StyleProp<TextStyle>;
  value: boolean;
  onChangeValue: (value: boolean) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A settings row with a switch. Tapping anywhere on the row toggles it. */
export function SwitchMenuItem({
  title,
  description,
  extraDescription,
  extraDescriptionStyle,
  value,
  onChangeValue,
  disabled = false,
  style,
}: SwitchMenuItemProps) {
  const animateFieldToggle = useAnimateFieldToggle();

  return (
    <BaseMenuItem
      pointerEvents="box-only"
      accessibilityRole="switch"
      accessibilityState={{ checked: value, disabled }}
      disabled={disabled}
      onPress={() => {
        animateFieldToggle();
        onChangeValue(!value);
      }}
      style={style}
      listItemProps={{
        title,
        subtitle: description,
        extraSubtitle: extraDescription,
        extraSubtitleStyle: extraDescriptionStyle,
        // This switch only shows the state. The row itself handles taps, and is the switch for screen readers.
        TrailingContent: (
          <View {...getInertProps(true)} pointerEvents="none">
            <Switch value={value} disabled={disabled} />
          </View>
        ),
      }}
    />
  );
}
