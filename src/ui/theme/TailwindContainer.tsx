import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { useColorScheme, useWindowDimensions } from 'react-native';
import { breakpoints } from '@/core/layout/layout';
import { useLocale } from '@/i18n/IntlProvider';
import { useTextScale } from '@/platform/device';
import {
  classResolver,
  type ClassResolver,
  type ColorScheme,
  type Direction,
  type StylingEnvironment,
} from './classResolver';
import { setAppDirection } from './tw';

type TailwindEnvironment = StylingEnvironment & {
  colorScheme: ColorScheme;
  /** Both here, so that not every text has to follow the window by itself. */
  textScale: number;
  windowWidth: number;
};

const outside: TailwindEnvironment = {
  colorScheme: 'light',
  direction: 'ltr',
  textScale: 1,
  windowWidth: Infinity,
};
const TailwindContext = createContext(outside);

/** The device's own setting, whatever scheme a part of the screen has. */
export const useDeviceColorScheme = (): ColorScheme =>
  useColorScheme() === 'dark' ? 'dark' : 'light';

function windowSizeOf(width: number): StylingEnvironment['windowSize'] {
  if (width >= breakpoints.lg) return 'lg';
  return width >= breakpoints.sm ? 'sm' : undefined;
}

type TailwindContainerProps = {
  /** Without one the part follows the device, not the container around it. */
  colorScheme?: ColorScheme;
  direction?: Direction;
  children: ReactNode;
};

/** Gives everything beneath it the scheme and the writing direction in which classes are resolved. */
export function TailwindContainer(props: TailwindContainerProps) {
  const deviceScheme = useDeviceColorScheme();
  const { rtl } = useLocale();
  const { children, colorScheme = deviceScheme, direction = rtl ? 'rtl' : 'ltr' } = props;
  const { width: windowWidth } = useWindowDimensions();
  const windowSize = windowSizeOf(windowWidth);
  const textScale = useTextScale();
  const around = useContext(TailwindContext);
  const isOutermost = around === outside;
  const isRaised = around.isRaised && colorScheme === 'dark';

  const environment = useMemo(() => {
    // Before the children render: some of them resolve classes outside this context.
    if (isOutermost) setAppDirection(direction);
    return { colorScheme, direction, windowSize, isRaised, textScale, windowWidth };
  }, [isOutermost, colorScheme, direction, windowSize, isRaised, textScale, windowWidth]);

  return <TailwindContext.Provider value={environment}>{children}</TailwindContext.Provider>;
}

/** For what lies over a screen: in the dark scheme its surfaces are lighter, so that they stand out. */
export function RaisedSurface({ children }: { children: ReactNode }) {
  const around = useContext(TailwindContext);
  const environment = useMemo(
    () => ({ ...around, isRaised: around.colorScheme === 'dark' }),
    [around],
  );
  return <TailwindContext.Provider value={environment}>{children}</TailwindContext.Provider>;
}

export const useTailwindEnvironment = (): TailwindEnvironment => useContext(TailwindContext);

export const useTailwind = (): ClassResolver => classResolver(useTailwindEnvironment());
