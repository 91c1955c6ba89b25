import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useThemeMatcher } from '@/ui/theme/useTheme';

type SectionHeaderProps = {
  title: string;
  color: string;
  primaryTextColor: string;
  isHorizontal: boolean;
  onPressMenu?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A section's title on a band with a slanted end. */
export function SectionHeader(props: SectionHeaderProps) {
  const { title, color, primaryTextColor, isHorizontal, onPressMenu, style } = props;
  const { __ } = useTranslation();
  const band = { backgroundColor: color };

  return (
    <View className="flex-row-natural min-h-10" style={style}>
      <View
        className="absolute end-0 inset-y-0 w-3 rounded-e-lg -skew-x-[10deg] rtl:skew-x-[10deg]"
        style={band}
      />
      <View
        className={[
          'flex-grow flex-shrink flex-row-natural items-center justify-between ps-3 pe-2 me-1.5',
          !isHorizontal && 'rounded-s-lg',
        ]}
        style={band}
      >
        <AppText
          variant="heading-3"
          accessibilityRole="header"
          numberOfLines={1}
          className="flex-shrink"
          style={{ color: primaryTextColor }}
        >
          {title}
        </AppText>
        {onPressMenu && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={__('Open menu')}
            hitSlop={resolveHitSlop(16)}
            onPress={onPressMenu}
          >
            <Icon
              name="three-dots-vertical-right-thick"
              size={16}
              color={primaryTextColor}
              className="-rotate-[10deg]"
            />
          </Pressable>
        )}
      </View>
    </View>
  );
}

type SkewIconButtonProps = {
  accessibilityLabel: string;
  name: IconName;
  color: string;
  iconColor: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A button that leans like the end of the band beside it. */
export function SkewIconButton(props: SkewIconButtonProps) {
  const { accessibilityLabel, name, color, iconColor, onPress, style } = props;
  const { matchThemeColor } = useThemeMatcher();
  const pressedColor = matchThemeColor('selection-light', 'selection-dark');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      hitSlop={resolveHitSlop({ height: 40 })}
      className="w-10 min-h-10 items-center justify-center rounded-lg -skew-x-[10deg] rtl:skew-x-[10deg]"
      style={({ pressed }) => [{ backgroundColor: pressed ? pressedColor : color }, style]}
      onPress={onPress}
    >
      <Icon
        name={name}
        size={16}
        color={iconColor}
        className="skew-x-[10deg] rtl:-skew-x-[10deg]"
      />
    </Pressable>
  );
}
