import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** How screens come and look, by name. */
export const options = {
  normal: {
    headerShown: true,
    headerBackTitle: '',
    headerTitleStyle: { fontFamily: 'Inter-Medium', fontSize: 22 },
    animation: 'slide_from_right',
  },
  hidden: { headerShown: false },
  stack: { presentation: 'card' },
  modal: { presentation: 'modal' },
  transparent: { presentation: 'transparentModal' },
} satisfies Record<string, NativeStackNavigationOptions>;
