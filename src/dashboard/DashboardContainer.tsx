import { type ComponentType, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { BREAK_POINT_BIG_SCREEN } from '@/core/layout/dashboardLayout';
import type { ScreenProps } from '@/core/navigation/routes';
import { DashboardStatusBar } from '@/ui/headers/DashboardStatusBar';
import { DashboardProvider } from './DashboardProvider';
import { LinkedLibraryOpener } from './LinkedLibraryOpener';
import { AuthWrapper } from './notifications/AuthWrapper';
import { OfflineNotice } from './OfflineNotice';
import { useInitialNavigation } from './useInitialNavigation';
import { useRestoreSeenLists } from './useRestoreSeenLists';

type DashboardContainerProps = ScreenProps<'DashboardContainer'> & {
  /** Shown in wide windows. In narrow ones, `Tabs` is shown instead. */
  BigScreen: ComponentType;
  Tabs: ComponentType;
};

/** The home screen of signed-in users. */
export function DashboardContainer({ route, BigScreen, Tabs }: DashboardContainerProps) {
  const isBigScreen = useWindowDimensions().width >= BREAK_POINT_BIG_SCREEN;
  const isNavigationReady = useInitialNavigation(isBigScreen);
  const areListsRestored = useRestoreSeenLists();
  const isReady = isNavigationReady && areListsRestored;
  // The library that a link points to. Don't remove it from the route's params: if the user has to sign in again first,
  // it must still open afterwards.
  const slug = route.params?.initialLibrarySlug;
  const [isLibraryPending, setIsLibraryPending] = useState(true);

  return (
    <DashboardProvider>
      <DashboardStatusBar />
      <AuthWrapper>
        {isReady &&
          (slug && isLibraryPending ? (
            <LinkedLibraryOpener slug={slug} onEnd={() => setIsLibraryPending(false)} />
          ) : (
            <OfflineNotice>{isBigScreen ? <BigScreen /> : <Tabs />}</OfflineNotice>
          ))}
      </AuthWrapper>
    </DashboardProvider>
  );
}
