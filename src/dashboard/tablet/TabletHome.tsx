import type { ScreenProps } from '@/core/navigation/routes';
import { lazyView } from '@/ui/lazyView';
import { DashboardContainer } from '../DashboardContainer';
import { DashboardBigScreen } from './DashboardBigScreen';

const DashboardTab = lazyView(() => import('../phone/DashboardTab'), 'DashboardTab');

/** The home screen if the window is wide at launch. Includes all code for the first render. */
export const TabletHome = (props: ScreenProps<'DashboardContainer'>) => (
  <DashboardContainer {...props} Tabs={DashboardTab} BigScreen={DashboardBigScreen} />
);
