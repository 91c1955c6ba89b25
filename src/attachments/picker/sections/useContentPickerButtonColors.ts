import { useMemo } from 'react';
import { getColor, type PaletteColor, useThemeMatcher } from '@/ui';
import type { ContentPickerSectionType } from './contentPickerSection';

const hues = {
  blue: 'oceanic',
  green: 'park',
  orange: 'tangerine',
  purple: 'grape',
} as const;

export function useContentPickerButtonColors(type: ContentPickerSectionType) {
  const { matchThemeColor } = useThemeMatcher();
  const hue = type.kind === 'normal' ? hues[type.color] : 'corkel-pink';

  // Memoized because each button recalculates its colours when it receives a new object.
  return useMemo(() => {
    const paletteColor = (step: 0 | 100 | 500) => `${hue}-${step}` satisfies PaletteColor;
    return {
      backgroundColor: matchThemeColor(paletteColor(0), 'gray-800'),
      pressedBackgroundColor: matchThemeColor(paletteColor(100), 'gray-700'),
      iconColor: getColor(paletteColor(500)),
      titleColor: matchThemeColor('dark-text', 'light-text'),
    };
  }, [hue, matchThemeColor]);
}

export function useItemButtonStyle(type: ContentPickerSectionType) {
  const colors = useContentPickerButtonColors(type);
  const buttonStyle = useMemo(
    () => ({
      backgroundColor: { normal: colors.backgroundColor, pressed: colors.pressedBackgroundColor },
      color: colors.titleColor,
    }),
    [colors],
  );
  return { buttonStyle, iconColor: colors.iconColor };
}
