import { useMemo } from 'react';
import { getColor, type PaletteColor, useThemeMatcher } from '@/ui';
import type { ContentPickerSectionType } from './contentPickerSection';

const hues = {
  blue: 'oceanic',
  green: 'park',
  orange: 'tangerine',
  purple: 'grape',
} as const;

/** The colours of an item, by the section that it belongs to. */
export function useContentPickerButtonColors(type: ContentPickerSectionType) {
  const { matchThemeColor } = useThemeMatcher();
  const hue = type.kind === 'normal' ? hues[type.color] : 'corkel-pink';

  // The buttons of the kit work their colours out again for another record.
  return useMemo(() => {
    const shade = (step: 0 | 100 | 500) => `${hue}-${step}` satisfies PaletteColor;
    return {
      backgroundColor: matchThemeColor(shade(0), 'gray-800'),
      pressedBackgroundColor: matchThemeColor(shade(100), 'gray-700'),
      iconColor: getColor(shade(500)),
      titleColor: matchThemeColor('dark-text', 'light-text'),
    };
  }, [hue, matchThemeColor]);
}

/** The same for a button of the kit, with the colour of the icon beside it. */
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
