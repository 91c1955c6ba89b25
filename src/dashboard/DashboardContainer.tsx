import type { ComponentType } from 'react';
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
export function DashboardContainer({
  route,
  navigation,
  BigScreen,
  Tabs,
}: DashboardContainerProps) {
  const isBigScreen = useWindowDimensions().width >= BREAK_POINT_BIG_SCREEN;
  const hasArrived = useArrival(isBigScreen);
  const areListsRead = useSeenLists();
  const isReady = hasArrived && areListsRead;
  const slug = route.params?.initialLibrarySlug;
  const forgetLibrary = () => navigation.setParams({ initialLibrarySlug: undefined });

  return (
    <DashboardProvider>
      <DashboardStatusBar />
      <AuthWrapper>
        {isReady &&
          (slug ? (
            <LibraryOfLink slug={slug} forget={forgetLibrary} />
          ) : (
            <OfflineNotice>{isBigScreen ? <BigScreen /> : <Tabs />}</OfflineNotice>
          ))}
      </AuthWrapper>
    </DashboardProvider>
  );
}
