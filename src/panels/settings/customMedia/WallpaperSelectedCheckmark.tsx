import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';

export const WallpaperSelectedCheckmark = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View
    pointerEvents="none"
    className="absolute top-1.5 start-1.5 w-5 h-5 rounded-md items-center justify-center bg-selection-light dark:bg-selection-dark border-light-ui dark:border-dark-ui"
    style={[{ borderWidth: 1.5 }, style]}
  >
    <Icon name="checkmark_thicker" size={11.38} className="text-light-text dark:text-dark-text" />
  </View>
);
