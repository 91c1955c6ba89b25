import { useWindowDimensions } from 'react-native';
import { BREAK_POINT_BIG_SCREEN } from '@/core/layout/dashboardLayout';
import type { ScreenProps } from '@/core/navigation/routes';
import { DashboardStatusBar } from '@/ui/headers/DashboardStatusBar';
import { lazyView } from '@/ui/lazyView';
import { DashboardProvider } from './DashboardProvider';
import { AuthWrapper } from './notifications/AuthWrapper';
import { OfflineNotice } from './OfflineNotice';
import { useArrival } from './useArrival';
import { useSeenLists } from './useSeenLists';

const DashboardBigScreen = lazyView(
  () => import('./tablet/DashboardBigScreen'),
  'DashboardBigScreen',
);
const DashboardTab = lazyView(() => import('./phone/DashboardTab'), 'DashboardTab');

/** The home of whoever is signed in. */
export function DashboardContainer({ route, navigation }: ScreenProps<'DashboardContainer'>) {
  const isBigScreen = useWindowDimensions().width >= BREAK_POINT_BIG_SCREEN;
  const hasArrived = useArrival({ route, navigation, isBigScreen });
  useSeenLists();
  const Dashboard = isBigScreen ? DashboardBigScreen : DashboardTab;

  return (
    <DashboardProvider>
      <DashboardStatusBar />
      <AuthWrapper>
        <OfflineNotice>{hasArrived && <Dashboard />}</OfflineNotice>
      </AuthWrapper>
    </DashboardProvider>
  );
}
