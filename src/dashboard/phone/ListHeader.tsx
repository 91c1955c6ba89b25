import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { isValidElement, useLayoutEffect, type ComponentProps } from 'react';
import type { CorkelsStackParams } from '@/core/navigation/routes';
import { isIOS } from '@/platform/device';
import { NavigationHeader } from '@/ui/headers/NavigationHeader';
import { View } from '@/ui/primitives';
import { useTheme } from '@/ui/theme/useTheme';
import { DashboardBlurView } from './DashboardBlurView';
import { DashboardNavigationHeader } from './DashboardNavigationHeader';

type ListHeaderProps = ComponentProps<typeof DashboardNavigationHeader> & {
  isHeaderOccluding: boolean;
};

/**
 * The header above a list of folders or boards. On iOS, it is the system's own header, which covers part of the list.
 */
export const ListHeader = (props: ListHeaderProps) =>
  isIOS ? <SystemHeader {...props} /> : <CustomHeader {...props} />;

const CustomHeader = (props: ListHeaderProps) => (
  <DashboardBlurView isActive={props.isHeaderOccluding}>
    <DashboardNavigationHeader {...props} />
  </DashboardBlurView>
);

function SystemHeader({
  currentRoute,
  previousRoute,
  trailingButtons = [],
  isHeaderOccluding,
}: ListHeaderProps) {
  const navigation = useNavigation<NativeStackNavigationProp<CorkelsStackParams>>();
  const theme = useTheme();

  useLayoutEffect(() => {
    navigation.setOptions({
      title: currentRoute,
      headerBackTitle: previousRoute,
      headerBlurEffect: isHeaderOccluding ? theme : undefined,
      headerRight: () => (
        <View className="flex-row-natural gap-x-6">
          {trailingButtons.map((button) =>
            isValidElement(button) ? (
              button
            ) : (
              <NavigationHeader.TrailingButton key={button.icon} {...button} />
            ),
          )}
        </View>
      ),
    });
  });
  return null;
}
