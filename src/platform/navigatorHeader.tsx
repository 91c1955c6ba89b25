import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** Devices use the system's header, which follows the navigator's text direction. */
export const navigatorHeader: NativeStackNavigationOptions['header'] = undefined;
