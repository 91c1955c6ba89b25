import type { BottomSheetBackgroundProps } from '@gorhom/bottom-sheet';
import { View } from '../primitives';

/** The library's own is a slider without a value to a screen reader. */
export const SheetBackground = ({ style }: BottomSheetBackgroundProps) => (
  <View className="bg-light-ui dark:bg-dark-ui" style={style} />
);
