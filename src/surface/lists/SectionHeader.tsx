/*
 * Draws the title bar of a section and the slanted icon buttons that can stand beside it. Both put
 * the same SVG shape behind their content, so their slants match. The shape's view box is 40 units
 * high and is stretched to the real height, so at any height the skew moves the top and bottom
 * edges sideways by 20 × tan 10°, about 3.5 points. That fits into the 4 points of `overhang`; a
 * steeper angle would need more. Colours and handlers come from the caller.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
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
  /**
   * Only decides the start corners: rounded in a column, square in a row.
   */
  isHorizontal: boolean;
  /**
   * Without this handler, the header has no menu button of its own.
   */
  onPressMenu?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** How far the slant extends beyond the given width on each side, in points. */
const overhang = 4;

/** A coloured background with slanted sides. It is an SVG, because Android ignores `skewX` on views. */
const SlantedBackground = ({ width, color }: { width: number; color: string }) => (
  <View
    pointerEvents="none"
    className="absolute inset-y-0 -end-1 flip-natural"
    style={{ width: width + 2 * overhang }}
  >
    <Svg
      width="100%"
      height="100%"
      viewBox={`${-overhang} -20 ${width + 2 * overhang} 40`}
      preserveAspectRatio="none"
    >
      <Rect y={-20} width={width} height={40} rx={8} fill={color} transform="skewX(-10)" />
    </Svg>
  </View>
);

export function SectionHeader(props: SectionHeaderProps) {
  const { title, color, primaryTextColor, isHorizontal, onPressMenu, style } = props;
  const { __ } = useTranslation();
  // This band covers the header except for a small margin at its end. It is drawn over the
  // 24-point slanted shape and hides that shape's start, so only the slanted end sticks out.
  const band = { backgroundColor: color };

  return (
    <View className="flex-row-natural min-h-10" style={style}>
      <SlantedBackground width={24} color={color} />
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
  /**
   * The button shows only an icon, so this label is all that a screen reader can announce.
   */
  accessibilityLabel: string;
  name: IconName;
  color: string;
  iconColor: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A button with the same slant as the end of the section header next to it. */
export function SkewIconButton(props: SkewIconButtonProps) {
  // The class `w-10` and the width of 40 given to the background belong together, so change both
  // or neither.
  const { accessibilityLabel, name, color, iconColor, onPress, style } = props;
  const { matchThemeColor } = useThemeMatcher();
  // Replaces `color` only while the button is pressed. The icon keeps `iconColor` in both states.
  const pressedColor = matchThemeColor('selection-light', 'selection-dark');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      hitSlop={resolveHitSlop({ height: 40 })}
      className="w-10 min-h-10 items-center justify-center rounded-lg"
      style={style}
      onPress={onPress}
    >
      {({ pressed }) => (
        <>
          <SlantedBackground width={40} color={pressed ? pressedColor : color} />
          <Icon name={name} size={16} color={iconColor} />
        </>
      )}
    </Pressable>
  );
}
