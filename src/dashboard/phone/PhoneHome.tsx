import type { ScreenProps } from '@/core/navigation/routes';
import { lazyView } from '@/ui/lazyView';
import { DashboardContainer } from '../DashboardContainer';
import { DashboardTab } from './DashboardTab';

const DashboardBigScreen = lazyView(
  () => import('../tablet/DashboardBigScreen'),
  'DashboardBigScreen',
);

/** The home screen if the window is narrow at launch. Includes all code for the first render. */
export const PhoneHome = (props: ScreenProps<'DashboardContainer'>) => (
  <DashboardContainer {...props} Tabs={DashboardTab} BigScreen={DashboardBigScreen} />
);
