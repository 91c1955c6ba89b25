import { memo, useEffect, useState } from 'react';
import { firstScreenStands } from '@/core/firstScreen';
import { useFormFactor } from '@/core/layout/useLayout';
import { navigationRef } from '@/core/navigation/service';
import { traceNavigation } from '@/core/reporting/crashReports';
import { selectIsUserLoggedIn } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';
import { useSplashScreen } from '@/core/useSplashScreen';
import { DeepLinkWatcher } from '@/links/DeepLinkWatcher';
import { lockPortrait, unlockOrientation } from '@/platform/orientation';
import { WebViewCleaner } from '@/platform/webViewData';
import { useQuarnelFonts } from '@/ui/fonts';
import { NavBarBackground } from '@/ui/headers/NavBarBackground';
import { ModalStack } from '@/ui/modalStack/ModalStack';
import { OfflineBannerComponent } from '@/ui/status/OfflineBannerComponent';
import { AppContainer, providerProps } from './AppContainer';
import { AppNavigationContainer } from './AppNavigationContainer';
import { fetchFirstScreen } from './fetchFirstScreen';
import { RootNavigator } from './RootNavigator';
import { SplashImage } from './SplashImage';

export function App() {
  const areFontsLoaded = useQuarnelFonts();
  const [isNavigationReady, setIsNavigationReady] = useState(false);
  const isReady = areFontsLoaded && isNavigationReady;
  useSplashScreen(!isReady);
  useOrientationLock();
  useEffect(() => {
    // The home still reads its boards then, and says by itself when they stand.
    const isHome = selectIsUserLoggedIn(getStore().getState());
    // Any other screen is drawn right after this.
    if (isReady && !isHome) setTimeout(firstScreenStands);
  }, [isReady]);

  if (!areFontsLoaded) return null;

  return (
    <>
      <Content setIsReady={setIsNavigationReady} />
      <SplashImage isVisible={!isReady} />
    </>
  );
}

type ContentProps = { setIsReady: (isReady: boolean) => void };

// Remembered, since the end of the splash would otherwise draw the whole app a second time.
const Content = memo(function Content({ setIsReady }: ContentProps) {
  const onReady = () => {
    traceNavigation(navigationRef);
    const show = () => setIsReady(true);
    // Its code has been on its way since the stored state told who is signed in. A screen that has none says so itself.
    fetchFirstScreen().then(show, show);
  };

  return (
    <AppContainer {...providerProps}>
      <OfflineBannerComponent />
      <WebViewCleaner />
      <ModalStack />
      <AppNavigationContainer onReady={onReady}>
        <RootNavigator />
        <DeepLinkWatcher />
      </AppNavigationContainer>
      <NavBarBackground />
    </AppContainer>
  );
});

/** Phones stay upright, tablets turn freely. */
function useOrientationLock() {
  const formFactor = useFormFactor();
  useEffect(() => {
    if (formFactor === 'tablet') return;
    lockPortrait();
    return unlockOrientation;
  }, [formFactor]);
}
