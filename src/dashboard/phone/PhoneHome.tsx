import type { ScreenProps } from '@/core/navigation/routes';
import { lazyView } from '@/ui/lazyView';
import { DashboardContainer } from '../DashboardContainer';
import { DashboardTab } from './DashboardTab';

const DashboardBigScreen = lazyView(
  () => import('../tablet/DashboardBigScreen'),
  'DashboardBigScreen',
);

/** The home in a window that begins narrow: all that it shows first comes in one piece. */
export const PhoneHome = (props: ScreenProps<'DashboardContainer'>) => (
  <DashboardContainer {...props} Tabs={DashboardTab} BigScreen={DashboardBigScreen} />
);
