import { useHeaderHeight } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { isValidElement, useLayoutEffect, type ComponentProps, type Ref } from 'react';
import type { View as PlainView } from 'react-native';
import type { CorkelsStackParams } from '@/core/navigation/routes';
import { isIOS } from '@/platform/device';
import { NavigationHeader } from '@/ui/headers/NavigationHeader';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useTheme } from '@/ui/theme/useTheme';
import { DashboardBlurView } from './DashboardBlurView';
import { DashboardNavigationHeader } from './DashboardNavigationHeader';

type ListHeaderProps = ComponentProps<typeof DashboardNavigationHeader> & {
  ref?: Ref<PlainView>;
  isHeaderOccluding: boolean;
};

/** Lies over the top of a list of folders or boards: drawn here, on iOS by the system. */
export const ListHeader = (props: ListHeaderProps) =>
  isIOS ? <SystemHeader {...props} /> : <OwnHeader {...props} />;

/** How much of the list's top the header covers while the list rests there. */
export function useHeaderSpace(ownHeaderHeight: number) {
  const systemHeaderHeight = useHeaderHeight();
  return isIOS ? systemHeaderHeight + 40 : ownHeaderHeight;
}

function OwnHeader({ ref, onLayout, ...props }: ListHeaderProps) {
  const tailwind = useTailwind();
  return (
    <DashboardBlurView
      ref={ref}
      isActive={props.isHeaderOccluding}
      style={tailwind('absolute top-0 inset-x-0 z-10')}
      onLayout={onLayout}
    >
      <DashboardNavigationHeader {...props} />
    </DashboardBlurView>
  );
}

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
