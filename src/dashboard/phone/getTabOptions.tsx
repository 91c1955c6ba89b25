import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { AppText } from '@/ui/text/AppText';
import { getColor } from '@/ui/theme/palette';

type Tab = {
  testID: string;
  activeIcon: IconName;
  inactiveIcon: IconName;
  label: string;
  /** Stands out, whether it is open or not. */
  isPrimary?: boolean;
};

export function getTabOptions({
  testID,
  activeIcon,
  inactiveIcon,
  label,
  isPrimary = false,
}: Tab): BottomTabNavigationOptions {
  const colorOf = (tint: string) => (isPrimary ? getColor('corkel-pink-500') : tint);
  return {
    tabBarButtonTestID: testID,
    tabBarLabelPosition: 'below-icon',
    tabBarLabel: ({ color }) => (
      <AppText variant="body-xs" numberOfLines={1} style={{ color: colorOf(color) }}>
        {label}
      </AppText>
    ),
    tabBarIcon: ({ focused, size, color }) => (
      <Icon name={focused ? activeIcon : inactiveIcon} size={size} color={colorOf(color)} />
    ),
  };
}
