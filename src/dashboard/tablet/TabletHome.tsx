import type { ScreenProps } from '@/core/navigation/routes';
import { lazyView } from '@/ui/lazyView';
import { DashboardContainer } from '../DashboardContainer';
import { DashboardBigScreen } from './DashboardBigScreen';

const DashboardTab = lazyView(() => import('../phone/DashboardTab'), 'DashboardTab');

/**
 * The home screen for windows that are wide at launch. Imports the wide layout directly so that the first render
 * doesn't wait for more code to load.
 */
export const TabletHome = (props: ScreenProps<'DashboardContainer'>) => (
  <DashboardContainer {...props} Tabs={DashboardTab} BigScreen={DashboardBigScreen} />
);
