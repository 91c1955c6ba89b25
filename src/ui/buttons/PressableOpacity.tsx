import { Pressable, type PressableProps } from '../primitives';

export type PressableOpacityProps = PressableProps & { pressedOpacity?: number };

/** Any content, faded under the finger. It has no role of its own. */
export const PressableOpacity = ({
  pressedOpacity = 0.2,
  style,
  ...props
}: PressableOpacityProps) => (
  <Pressable
    {...props}
    style={(state) => [
      state.pressed && { opacity: pressedOpacity },
      typeof style === 'function' ? style(state) : style,
    ]}
  />
);
