import type { ScreenProps } from '@/core/navigation/routes';
import { lazyView } from '@/ui/lazyView';
import { DashboardContainer } from '../DashboardContainer';
import { DashboardTab } from './DashboardTab';

const DashboardBigScreen = lazyView(
  () => import('../tablet/DashboardBigScreen'),
  'DashboardBigScreen',
);

/**
 * The home screen for windows that are narrow at launch. Imports the narrow layout directly so that the first render
 * doesn't wait for more code to load.
 */
export const PhoneHome = (props: ScreenProps<'DashboardContainer'>) => (
  <DashboardContainer {...props} Tabs={DashboardTab} BigScreen={DashboardBigScreen} />
);
