import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { NavigationHeader } from '@/ui/headers/NavigationHeader';
import { useTailwind } from '@/ui/theme/TailwindContainer';

/**
 * Returns the style of the line below a header. The line is visible only while rows are scrolled behind the header. It
 * always takes up space so that the list doesn't move.
 */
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
