import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Dimensions, PixelRatio } from 'react-native';
import { navigatorHeader } from '@/platform/navigatorHeader';
import { getFontStyle } from '@/platform/getFontStyle';

const titleStyle = { ...getFontStyle('Inter-Medium'), fontSize: 22 };

export const options = {
  normal: {
    headerShown: true,
    headerBackTitle: '',
    headerTitleStyle: titleStyle,
    header: navigatorHeader,
  },
  hidden: { headerShown: false },
  stack: { presentation: 'card' },
  modal: { presentation: 'modal' },
  transparent: { presentation: 'transparentModal' },
} satisfies Record<string, NativeStackNavigationOptions>;

/** The width of the back button and the margins. */
const backButtonWidth = 88;
/** The average width of a character at font size 1. */
const characterWidth = 0.52;
const minTitleSize = 14;

/**
 * Returns the header options for a page title. Reduces the font size of long titles so that the header doesn't cut them
 * off. `buttonWidth` is the width of the button after the title.
 */
export function getTitleOptions(title: string, buttonWidth = 0) {
  const availableWidth = Dimensions.get('window').width - backButtonWidth - buttonWidth;
  const fittingSize = availableWidth / (title.length * characterWidth);
  const scaledSize = Math.max(fittingSize, minTitleSize) / PixelRatio.getFontScale();
  const fontSize = Math.min(titleStyle.fontSize, scaledSize);
  return { title, headerTitleStyle: { ...titleStyle, fontSize } };
}

export const slideFromEnd = (rtl: boolean) => (rtl ? 'slide_from_left' : 'slide_from_right');
