import { getColor, useThemeMatcher } from '@/ui';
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

  return {
    backgroundColor: matchThemeColor(`${hue}-0`, 'gray-800'),
    pressedBackgroundColor: matchThemeColor(`${hue}-100`, 'gray-700'),
    iconColor: getColor(`${hue}-500`),
    titleColor: matchThemeColor('dark-text', 'light-text'),
  };
}

export function useItemButtonStyle(type: ContentPickerSectionType) {
  const colors = useContentPickerButtonColors(type);
  const buttonStyle = {
    backgroundColor: { normal: colors.backgroundColor, pressed: colors.pressedBackgroundColor },
    color: colors.titleColor,
  };
  return { buttonStyle, iconColor: colors.iconColor };
}
