import { useWindowDimensions } from 'react-native';
import { BREAK_POINT_BIG_SCREEN } from '@/core/layout/dashboardLayout';

/** Returns whether the window is wide enough to show accounts, folders and boards side by side. */
export const useIsBigScreen = () => useWindowDimensions().width >= BREAK_POINT_BIG_SCREEN;
