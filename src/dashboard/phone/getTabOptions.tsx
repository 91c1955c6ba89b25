import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { useWindowDimensions } from 'react-native';
import { scaledTextSize, useTextScale } from '@/platform/device';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { AppText } from '@/ui/text/AppText';
import { getColor } from '@/ui/theme/palette';

export type TabAppearance = {
  testID: string;
  activeIcon: IconName;
  inactiveIcon: IconName;
  label: string;
  /** Whether the tab always has the app's brand colour, even while it isn't open. */
  isPrimary?: boolean;
};

/** Returns the label's length in Latin characters. Chinese, Japanese and Korean characters count as two. */
const getLabelLength = (label: string) => label.replace(/[\u2E80-\uD7AF]/g, '--').length;

/**
 * Returns the text scale of the tab labels. All labels share one row, so the longest one limits the scale. Small labels
 * are acceptable, because each tab also has an icon.
 */
export function useLabelScale(labels: string[]) {
  const { width } = useWindowDimensions();
  const longest = Math.max(...labels.map(getLabelLength));
  const availableWidth = (width / labels.length - 10) * 1.15;
  const designedWidth = longest * 0.6 * 12;
  return Math.min(useTextScale(), 1.3, Math.max(0.8, availableWidth / designedWidth));
}

export function getTabOptions(
  { testID, activeIcon, inactiveIcon, label, isPrimary = false }: TabAppearance,
  labelScale: number,
): BottomTabNavigationOptions {
  // Reduce only the text size, not the line height, because Japanese characters need the full height.
  const lineScale = Math.max(1, labelScale);
  const getTabColor = (tint: string) => (isPrimary ? getColor('corkel-pink-500') : tint);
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
          { color: getTabColor(color) },
          {
            fontSize: Math.min(scaledTextSize(12), 12 * labelScale),
            lineHeight: Math.min(scaledTextSize(17), 17 * lineScale),
          },
          // Let long labels extend into the tab's padding.
          { marginHorizontal: -5, maxWidth: '115%' },
        ]}
      >
        {label}
      </AppText>
    ),
    tabBarIcon: ({ focused, size, color }) => (
      <Icon name={focused ? activeIcon : inactiveIcon} size={size} color={getTabColor(color)} />
    ),
  };
}
