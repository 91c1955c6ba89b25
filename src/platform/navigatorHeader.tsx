import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** Phones and tablets use the native header. Browsers need the one in `navigatorHeader.web.tsx`. */
export const navigatorHeader: NativeStackNavigationOptions['header'] = undefined;
