import { useWindowDimensions } from 'react-native';
import { formFactorOf, orientationOf, screenSizeOf } from './layout';

/** Returns the size of the app's window, which is smaller than the screen in split screen. */
export const useScreenDimensions = useWindowDimensions;

export const useFormFactor = () => formFactorOf(useWindowDimensions());

export const useOrientation = () => orientationOf(useWindowDimensions());

export function useLayout() {
  const window = useWindowDimensions();
  const formFactor = formFactorOf(window);
  const orientation = orientationOf(window);

  return {
    formFactor,
    isMobile: formFactor === 'mobile',
    isTablet: formFactor === 'tablet',
    orientation,
    isLandscape: orientation === 'landscape',
    isPortrait: orientation === 'portrait',
    screenSize: screenSizeOf(window),
  };
}
