import { NavigationContainer } from '@react-navigation/native';
import { useRef, type ReactNode } from 'react';
import { navigationRef } from '@/core/navigation/service';
import { productAnalytics } from '@/core/reporting/productAnalytics';
import { addBackListener } from '@/platform/hardwareBack';
import { AppBlurTarget } from '@/ui/ThemedBlurView';
import { buildNavigationTheme } from '@/ui/theme/buildNavigationTheme';
import { useTailwindEnvironment } from '@/ui/theme/TailwindContainer';

// Goes back to the previous screen if no other listener handles the back button. This listener is added first, so it is
// called last. Only browsers need it, because React Navigation handles the back button on Android.
addBackListener(() => {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
});

type Props = { onReady: () => void; children: ReactNode };

export function AppNavigationContainer({ onReady, children }: Props) {
  const { colorScheme, direction } = useTailwindEnvironment();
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
      theme={buildNavigationTheme(colorScheme)}
      onReady={onReady}
      onStateChange={reportScreen}
    >
      <AppBlurTarget>{children}</AppBlurTarget>
    </NavigationContainer>
  );
}
