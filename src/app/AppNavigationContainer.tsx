import { NavigationContainer } from '@react-navigation/native';
import { useMemo, useRef, type ReactNode } from 'react';
import { navigationRef } from '@/core/navigation/service';
import { productAnalytics } from '@/core/reporting/productAnalytics';
import { addBackListener } from '@/platform/hardwareBack';
import { BlurredByWindows } from '@/ui/ThemedBlurView';
import { buildNavigationTheme } from '@/ui/theme/buildNavigationTheme';
import { useTailwindEnvironment } from '@/ui/theme/TailwindContainer';

// A device's own navigator does the same. Whatever lies in a screen is asked before, since it listens later.
addBackListener(() => {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
});

type Props = { onReady: () => void; children: ReactNode };

export function AppNavigationContainer({ onReady, children }: Props) {
  const { colorScheme, direction } = useTailwindEnvironment();
  const theme = useMemo(() => buildNavigationTheme(colorScheme), [colorScheme]);
  const lastScreen = useRef<string>(undefined);

  const reportScreen = () => {
    const name = navigationRef.getCurrentRoute()?.name;
    if (name === lastScreen.current) return;
    lastScreen.current = name;
    productAnalytics.trackScreen(name);
  };

  return (
    <NavigationContainer
      ref={navigationRef}
      direction={direction}
      theme={theme}
      onReady={onReady}
      onStateChange={reportScreen}
    >
      <BlurredByWindows>{children}</BlurredByWindows>
    </NavigationContainer>
  );
}
