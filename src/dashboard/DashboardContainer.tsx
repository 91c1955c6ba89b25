import { type ComponentType, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { BREAK_POINT_BIG_SCREEN } from '@/core/layout/dashboardLayout';
import type { ScreenProps } from '@/core/navigation/routes';
import { DashboardStatusBar } from '@/ui/headers/DashboardStatusBar';
import { DashboardProvider } from './DashboardProvider';
import { LibraryOfLink } from './LibraryOfLink';
import { AuthWrapper } from './notifications/AuthWrapper';
import { OfflineNotice } from './OfflineNotice';
import { useArrival } from './useArrival';
import { useSeenLists } from './useSeenLists';

type DashboardContainerProps = ScreenProps<'DashboardContainer'> & {
  /** What stands in a wide window, and what in any other. */
  BigScreen: ComponentType;
  Tabs: ComponentType;
};

/** The home of whoever is signed in. */
export function DashboardContainer({ route, BigScreen, Tabs }: DashboardContainerProps) {
  const isBigScreen = useWindowDimensions().width >= BREAK_POINT_BIG_SCREEN;
  const hasArrived = useArrival(isBigScreen);
  const areListsRead = useSeenLists();
  const isReady = hasArrived && areListsRead;
  // The route keeps the name, for whoever has to sign in again before they see the library.
  const slug = route.params?.initialLibrarySlug;
  const [isLibraryAwaited, setIsLibraryAwaited] = useState(true);

  return (
    <DashboardProvider>
      <DashboardStatusBar />
      <AuthWrapper>
        {isReady &&
          (slug && isLibraryAwaited ? (
            <LibraryOfLink slug={slug} onEnd={() => setIsLibraryAwaited(false)} />
          ) : (
            <OfflineNotice>{isBigScreen ? <BigScreen /> : <Tabs />}</OfflineNotice>
          ))}
      </AuthWrapper>
    </DashboardProvider>
  );
}
