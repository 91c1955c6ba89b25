import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** Devices use the native header. Browsers need the one in `navigatorHeader.web.tsx`. */
export const navigatorHeader: NativeStackNavigationOptions['header'] = undefined;
