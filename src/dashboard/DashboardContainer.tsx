import { type ComponentType, useState } from 'react';
import type { ScreenProps } from '@/core/navigation/routes';
import { DashboardStatusBar } from '@/ui/headers/DashboardStatusBar';
import { OfflineIndicator } from '@/ui/status/OfflineIndicator';
import { DashboardProvider } from './DashboardProvider';
import { LinkedLibraryOpener } from './LinkedLibraryOpener';
import { AuthWrapper } from './notifications/AuthWrapper';
import { useInitialNavigation } from './useInitialNavigation';
import { useIsBigScreen } from './useIsBigScreen';
import { useRestoreSeenLists } from './useRestoreSeenLists';

type DashboardContainerProps = ScreenProps<'DashboardContainer'> & {
  /** Shown in wide windows. In narrow ones, `Tabs` is shown instead. */
  BigScreen: ComponentType;
  Tabs: ComponentType;
};

/** The home screen of signed-in users. */
export function DashboardContainer({ route, BigScreen, Tabs }: DashboardContainerProps) {
  const isBigScreen = useIsBigScreen();
  const isNavigationReady = useInitialNavigation(isBigScreen);
  const areListsRestored = useRestoreSeenLists();
  const isReady = isNavigationReady && areListsRestored;
  // Keep the linked library in the route's params so that it still opens if the user has to sign in first.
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
            <>
              <OfflineIndicator />
              {isBigScreen ? <BigScreen /> : <Tabs />}
            </>
          ))}
      </AuthWrapper>
    </DashboardProvider>
  );
}
