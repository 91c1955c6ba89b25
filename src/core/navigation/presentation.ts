import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Dimensions, PixelRatio } from 'react-native';
import { navigatorHeader } from '@/platform/navigatorHeader';
import { typeface } from '@/platform/typeface';

const titleStyle = { ...typeface('Inter-Medium'), fontSize: 22 };

/** How screens come and look, by name. */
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

/**
 * A title for the header of a page, smaller where its words are long: the header has one line, and cuts the rest off.
 * `buttonWidth` is what a button behind the title takes.
 */
export function fittingTitle(title: string, buttonWidth = 0) {
  const room = Dimensions.get('window').width - 88 - buttonWidth;
  const fittingSize = Math.max(room / title.length / 0.52, 14) / PixelRatio.getFontScale();
  const fontSize = Math.min(titleStyle.fontSize, fittingSize);
  return { title, headerTitleStyle: { ...titleStyle, fontSize } };
}

/** How the next screen comes: from where a line ends. */
export const slideFromEnd = (rtl: boolean) => (rtl ? 'slide_from_left' : 'slide_from_right');
