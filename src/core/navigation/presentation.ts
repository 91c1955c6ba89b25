import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { navigatorHeader } from '@/platform/navigatorHeader';
import { typeface } from '@/platform/typeface';

/** How screens come and look, by name. */
export const options = {
  normal: {
    headerShown: true,
    headerBackTitle: '',
    headerTitleStyle: { ...typeface('Inter-Medium'), fontSize: 22 },
    header: navigatorHeader,
  },
  hidden: { headerShown: false },
  stack: { presentation: 'card' },
  modal: { presentation: 'modal' },
  transparent: { presentation: 'transparentModal' },
} satisfies Record<string, NativeStackNavigationOptions>;

/** How the next screen comes: from where a line ends. */
export const slideFromEnd = (rtl: boolean) => (rtl ? 'slide_from_left' : 'slide_from_right');
