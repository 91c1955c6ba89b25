import type { BottomSheetBackgroundProps } from '@gorhom/bottom-sheet';
import { View } from '../primitives';

/** Replaces the library's background, which screen readers announce as a slider without a value. */
export const SheetBackground = ({ style }: BottomSheetBackgroundProps) => (
  <View className="bg-light-ui dark:bg-dark-ui" style={style} />
);
