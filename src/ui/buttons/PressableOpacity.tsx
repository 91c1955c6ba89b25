import { Pressable, type PressableProps } from '../primitives';

export type PressableOpacityProps = PressableProps & { pressedOpacity?: number };

/** Fades any content while it is pressed. Has no default `accessibilityRole`. */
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
