import { useWindowDimensions } from 'react-native';
import { useFormFactor } from '@/core/layout/useLayout';

export const tabletPanelWidth = 420;

/** How wide an older panel is now. The window can have turned since the app has started. */
export function usePanelWidth(): number {
  const { width } = useWindowDimensions();
  return useFormFactor() === 'tablet' ? tabletPanelWidth : width;
}
