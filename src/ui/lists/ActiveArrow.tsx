import {
  BOX_POINTER_ARROW_HEIGHT,
  BOX_POINTER_ARROW_WIDTH,
  BoxPointerArrow,
} from '../dialogs/BoxPointerArrow';
import { View } from '../primitives';
import { useTailwindEnvironment } from '../theme/TailwindContainer';

/**
 * An arrow that points at the active item of a sidebar. It is in the margin next to the item, with its base at the
 * margin's outer edge.
 */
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
