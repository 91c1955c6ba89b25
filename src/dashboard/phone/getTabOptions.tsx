import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { useWindowDimensions } from 'react-native';
import { scaledTextSize, useTextScale } from '@/platform/device';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { AppText } from '@/ui/text/AppText';
import { getColor } from '@/ui/theme/palette';

export type TabLook = {
  testID: string;
  activeIcon: IconName;
  inactiveIcon: IconName;
  label: string;
  /** Stands out, whether it is open or not. */
  isPrimary?: boolean;
};

/** Counted in Latin letters: Chinese, Japanese and Korean ones are as wide as two. */
const lengthOf = (label: string) => label.replace(/[\u2E80-\uD7AF]/g, '--').length;

/** The labels share one row, and the longest decides how large they can be. The glyphs say the same. */
export function useLabelScale(labels: string[]) {
  const { width } = useWindowDimensions();
  const longest = Math.max(...labels.map(lengthOf));
  const room = (width / labels.length - 10) * 1.15;
  const widthAsDesigned = longest * 0.6 * 12;
  return Math.min(useTextScale(), 1.3, Math.max(0.8, room / widthAsDesigned));
}

export function getTabOptions(
  { testID, activeIcon, inactiveIcon, label, isPrimary = false }: TabLook,
  labelScale: number,
): BottomTabNavigationOptions {
  // Smaller letters keep the height of their line: Japanese ones need it.
  const lineScale = Math.max(1, labelScale);
  const colorOf = (tint: string) => (isPrimary ? getColor('corkel-pink-500') : tint);
  return {
    title: label,
    tabBarButtonTestID: testID,
    tabBarLabelPosition: 'below-icon',
    tabBarLabel: ({ color }) => (
      <AppText
        variant="body-xs"
        numberOfLines={1}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={lineScale}
        style={[
          { color: colorOf(color) },
          {
            fontSize: Math.min(scaledTextSize(12), 12 * labelScale),
            lineHeight: Math.min(scaledTextSize(17), 17 * lineScale),
          },
          // Long words take the padding of their tab, too.
          { marginHorizontal: -5, maxWidth: '115%' },
        ]}
      >
        {label}
      </AppText>
    ),
    tabBarIcon: ({ focused, size, color }) => (
      <Icon name={focused ? activeIcon : inactiveIcon} size={size} color={colorOf(color)} />
    ),
  };
}
