import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { NavigationHeader } from '@/ui/headers/NavigationHeader';
import { useTailwind } from '@/ui/theme/TailwindContainer';

/** The line that sets a header off from the rows that it covers. */
export const occludingHeaderBorder = 'border-b-hairline border-line-dark dark:border-line-light';

type DashboardNavigationHeaderProps = Omit<
  ComponentProps<typeof NavigationHeader>,
  'onPressBack'
> & { isHeaderOccluding?: boolean };

export function DashboardNavigationHeader({
  isHeaderOccluding = false,
  style,
  ...props
}: DashboardNavigationHeaderProps) {
  const tailwind = useTailwind();
  const navigation = useNavigation();
  return (
    <NavigationHeader
      {...props}
      style={[isHeaderOccluding && tailwind(occludingHeaderBorder), style]}
      onPressBack={() => navigation.canGoBack() && navigation.goBack()}
    />
  );
}
