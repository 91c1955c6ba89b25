import type { StyleProp, ViewStyle } from 'react-native';
import { View } from '../primitives';
import { useSeparatorStyles } from '../theme/useTheme';

type QuarnelListDividerProps = {
  style?: StyleProp<ViewStyle>;
  /** The style of the line itself. */
  dividerStyle?: StyleProp<ViewStyle>;
};

export const QuarnelListDivider = ({ style, dividerStyle }: QuarnelListDividerProps) => (
  <View className="px-2 py-1" style={style}>
    <View style={[useSeparatorStyles(), dividerStyle]} />
  </View>
);
