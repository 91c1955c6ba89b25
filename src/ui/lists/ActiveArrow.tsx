import {
  BOX_POINTER_ARROW_HEIGHT,
  BOX_POINTER_ARROW_WIDTH,
  BoxPointerArrow,
} from '../dialogs/BoxPointerArrow';
import { View } from '../primitives';
import { useTailwindEnvironment } from '../theme/TailwindContainer';

/** An arrow in the sidebar's margin that points at the active item. */
export function ActiveArrow() {
  const isRTL = useTailwindEnvironment().direction === 'rtl';
  const offset = (BOX_POINTER_ARROW_WIDTH - BOX_POINTER_ARROW_HEIGHT) / 2 + 12;
  return (
    <View pointerEvents="none" className="absolute inset-0 justify-center items-end">
      <View
        style={{ transform: [{ rotate: isRTL ? '-90deg' : '90deg' }, { translateY: -offset }] }}
      >
        <BoxPointerArrow />
      </View>
    </View>
  );
}
