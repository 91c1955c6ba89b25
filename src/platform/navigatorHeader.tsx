import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** The system draws the header of a screen, in the direction of the navigator. */
export const navigatorHeader: NativeStackNavigationOptions['header'] = undefined;
