import type { ScreenProps } from '@/core/navigation/routes';
import { lazyView } from '@/ui/lazyView';
import { DashboardContainer } from '../DashboardContainer';
import { DashboardBigScreen } from './DashboardBigScreen';

const DashboardTab = lazyView(() => import('../phone/DashboardTab'), 'DashboardTab');

/** The home in a window that begins wide: all that it shows first comes in one piece. */
export const TabletHome = (props: ScreenProps<'DashboardContainer'>) => (
  <DashboardContainer {...props} Tabs={DashboardTab} BigScreen={DashboardBigScreen} />
);
