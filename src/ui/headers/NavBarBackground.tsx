import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid } from '@/platform/device';
import { createHostedValue } from '../createHostedValue';
import { View } from '../primitives';
import { useThemeMatcher } from '../theme/useTheme';
import { FocusAwareNavigationBar } from './FocusAwareNavigationBar';

type Shown = { backgroundColor: string; buttons: 'dark' | 'light' };

const shownBar = createHostedValue<Shown | undefined>(undefined);

/** Lies behind the system's buttons at the bottom: Android no longer colours that strip itself. */
export function NavBarBackground() {
  const { bottom } = useSafeAreaInsets();
  const shown = shownBar.useValue();
  return (
    <>
      <FocusAwareNavigationBar style={shown?.buttons} />
      {shown && (
        <View
          testID="nav-bar-ground"
          pointerEvents="none"
          className="absolute bottom-0 inset-x-0"
          style={{ height: bottom, backgroundColor: shown.backgroundColor }}
        />
      )}
    </>
  );
}

/** Colours Android's navigation bar while the screen is in front; without a colour, as the dashboard's tab bar. */
export function useNavBarColor(color?: string) {
  const { matchTheme, matchThemeColor } = useThemeMatcher();
  const backgroundColor = color ?? matchThemeColor('gray-0', 'gray-850');
  const buttons = matchTheme('dark', 'light');

  useFocusEffect(
    useCallback(() => {
      if (!isAndroid) return;
      const shown: Shown = { backgroundColor, buttons };
      shownBar.set(shown);
      return () => {
        // The next screen can have set its own before this one leaves.
        if (shownBar.get() === shown) shownBar.set(undefined);
      };
    }, [backgroundColor, buttons]),
  );
}
