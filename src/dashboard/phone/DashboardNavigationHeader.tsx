import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { NavigationHeader } from '@/ui/headers/NavigationHeader';
import { useTailwind } from '@/ui/theme/TailwindContainer';

/** The line that sets a header off from the rows behind it. Its room is always there, or the list would move. */
export function useHeaderBorder(isHeaderOccluding: boolean) {
  const style = useTailwind()('border-b-hairline border-line-dark dark:border-line-light');
  return [style, !isHeaderOccluding && { borderBottomColor: 'transparent' }];
}

type DashboardNavigationHeaderProps = Omit<
  ComponentProps<typeof NavigationHeader>,
  'onPressBack'
> & { isHeaderOccluding?: boolean };

export function DashboardNavigationHeader({
  isHeaderOccluding = false,
  style,
  ...props
}: DashboardNavigationHeaderProps) {
  const border = useHeaderBorder(isHeaderOccluding);
  const navigation = useNavigation();
  return (
    <NavigationHeader
      {...props}
      style={[border, style]}
      onPressBack={() => navigation.canGoBack() && navigation.goBack()}
    />
  );
}
