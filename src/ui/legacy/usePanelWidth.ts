import { useWindowDimensions } from 'react-native';
import { useFormFactor } from '@/core/layout/useLayout';

export const tabletPanelWidth = 420;

/** Returns the current width of the older panels. Unlike `UISize.panelWidth`, it changes when the window is resized. */
export function usePanelWidth(): number {
  const { width } = useWindowDimensions();
  return useFormFactor() === 'tablet' ? tabletPanelWidth : width;
}
