import {
  BOX_POINTER_ARROW_HEIGHT,
  BOX_POINTER_ARROW_WIDTH,
  BoxPointerArrow,
} from '../dialogs/BoxPointerArrow';
import { View } from '../primitives';
import { useTailwindEnvironment } from '../theme/TailwindContainer';

/** Leads from the active item of a side bar to what it shows. It lies in the margin beside the item, its base at the margin's outer edge. */
export function ActiveArrow() {
  const isRTL = useTailwindEnvironment().direction === 'rtl';
  const outwards = (BOX_POINTER_ARROW_WIDTH - BOX_POINTER_ARROW_HEIGHT) / 2 + 12;
  return (
    <View pointerEvents="none" className="absolute inset-0 justify-center items-end">
      <View
        style={{ transform: [{ rotate: isRTL ? '-90deg' : '90deg' }, { translateY: -outwards }] }}
      >
        <BoxPointerArrow />
      </View>
    </View>
  );
}
