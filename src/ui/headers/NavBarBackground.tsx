import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid } from '@/platform/device';
import { setNavigationButtons } from '@/platform/navigationBar';
import { createHostedValue } from '../createHostedValue';
import { View } from '../primitives';
import { useThemeMatcher } from '../theme/useTheme';

const shownColor = createHostedValue<string | undefined>(undefined);

/** Lies behind the system's buttons at the bottom: Android no longer colours that strip itself. */
export function NavBarBackground() {
  const { bottom } = useSafeAreaInsets();
  const backgroundColor = shownColor.useValue();
  if (!backgroundColor) return null;
  return (
    <View
      pointerEvents="none"
      className="absolute bottom-0 inset-x-0"
      style={{ height: bottom, backgroundColor }}
    />
  );
}

/** Colours Android's navigation bar while the screen is in front; without a colour, as the dashboard's tab bar. */
export function useNavBarColor(color?: string) {
  const { matchTheme, matchThemeColor } = useThemeMatcher();
  const shown = color ?? matchThemeColor('gray-0', 'gray-850');
  const buttons = matchTheme('dark', 'light');

  useFocusEffect(
    useCallback(() => {
      if (!isAndroid) return;
      shownColor.set(shown);
      setNavigationButtons(buttons);
    }, [shown, buttons]),
  );
}
