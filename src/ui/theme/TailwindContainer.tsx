import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { useColorScheme, useWindowDimensions } from 'react-native';
import { breakpoints } from '@/core/layout/layout';
import { useLocale } from '@/i18n/IntlProvider';
import { useTextScale } from '@/platform/device';
import {
  getClassResolver,
  type ClassResolver,
  type ColorScheme,
  type TextDirection,
  type StylingEnvironment,
} from './classResolver';
import { setTwDirection } from './tw';

type TailwindEnvironment = StylingEnvironment & {
  colorScheme: ColorScheme;
  /**
   * Texts read `textScale` and `windowWidth` from here so that they don't each have to subscribe to the window's size.
   */
  textScale: number;
  windowWidth: number;
};

const defaultEnvironment: TailwindEnvironment = {
  colorScheme: 'light',
  direction: 'ltr',
  textScale: 1,
  windowWidth: Infinity,
};
const TailwindContext = createContext(defaultEnvironment);

/** Returns the device's colour scheme, even inside a `TailwindContainer` with another one. */
export const useDeviceColorScheme = (): ColorScheme =>
  useColorScheme() === 'dark' ? 'dark' : 'light';

function getWindowSize(width: number): StylingEnvironment['windowSize'] {
  if (width >= breakpoints.lg) return 'lg';
  return width >= breakpoints.sm ? 'sm' : undefined;
}

type TailwindContainerProps = {
  /** Defaults to the colour scheme of the device, not of the surrounding container. */
  colorScheme?: ColorScheme;
  direction?: TextDirection;
  children: ReactNode;
};

/** Sets the colour scheme and text direction for the classes of everything inside. */
export function TailwindContainer(props: TailwindContainerProps) {
  const deviceScheme = useDeviceColorScheme();
  const { rtl } = useLocale();
  const { children, colorScheme = deviceScheme, direction = rtl ? 'rtl' : 'ltr' } = props;
  const { width: windowWidth } = useWindowDimensions();
  const windowSize = getWindowSize(windowWidth);
  const textScale = useTextScale();
  const parentEnvironment = useContext(TailwindContext);
  const isOutermost = parentEnvironment === defaultEnvironment;
  const isRaised = parentEnvironment.isRaised && colorScheme === 'dark';

  const environment = useMemo(() => {
    // Set this before the children render, because some of them resolve classes with `tw`, outside this context.
    if (isOutermost) setTwDirection(direction);
    return { colorScheme, direction, windowSize, isRaised, textScale, windowWidth };
  }, [isOutermost, colorScheme, direction, windowSize, isRaised, textScale, windowWidth]);

  return <TailwindContext.Provider value={environment}>{children}</TailwindContext.Provider>;
}

/**
 * Wrap the content of a dialog or other window in this. In the dark scheme, its backgrounds are then lighter than those
 * of the screen below.
 */
export function RaisedColorsProvider({ children }: { children: ReactNode }) {
  const parentEnvironment = useContext(TailwindContext);
  const environment = useMemo(
    () => ({ ...parentEnvironment, isRaised: parentEnvironment.colorScheme === 'dark' }),
    [parentEnvironment],
  );
  return <TailwindContext.Provider value={environment}>{children}</TailwindContext.Provider>;
}

export const useTailwindEnvironment = (): TailwindEnvironment => useContext(TailwindContext);

export const useTailwind = (): ClassResolver => getClassResolver(useTailwindEnvironment());
