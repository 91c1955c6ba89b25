import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid } from '@/platform/device';
import { createExternalStore } from '../createExternalStore';
import { View } from '../primitives';
import { useThemeMatcher } from '../theme/useTheme';
import { FocusAwareNavigationBar } from './FocusAwareNavigationBar';

type BarColors = { backgroundColor: string; buttons: 'dark' | 'light' };

const currentBar = createExternalStore<BarColors | undefined>(undefined);

/**
 * The background of Android's navigation bar. Rendered by the app, because Android no longer lets apps colour the bar.
 */
export function NavBarBackground() {
  const { bottom } = useSafeAreaInsets();
  const bar = currentBar.useValue();
  return (
    <>
      <FocusAwareNavigationBar style={bar?.buttons} />
      {bar && (
        <View
          testID="nav-bar-ground"
          pointerEvents="none"
          className="absolute bottom-0 inset-x-0"
          style={{ height: bottom, backgroundColor: bar.backgroundColor }}
        />
      )}
    </>
  );
}

/** Colours Android's navigation bar while the screen is focused. Defaults to the colour of the dashboard's tab bar. */
export function useNavBarColor(color?: string) {
  const { matchTheme, matchThemeColor } = useThemeMatcher();
  const backgroundColor = color ?? matchThemeColor('gray-0', 'gray-850');
  const buttons = matchTheme('dark', 'light');

  useFocusEffect(
    useCallback(() => {
      if (!isAndroid) return;
      const bar: BarColors = { backgroundColor, buttons };
      currentBar.set(bar);
      return () => {
        // Keep the colour if the next screen has already set its own.
        if (currentBar.get() === bar) currentBar.set(undefined);
      };
    }, [backgroundColor, buttons]),
  );
}
