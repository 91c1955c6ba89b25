import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** Devices use the native header. Only browsers need their own. */
export const navigatorHeader: NativeStackNavigationOptions['header'] = undefined;
