import { Pressable, type PressableProps } from '../primitives';

export type PressableOpacityProps = PressableProps & { pressedOpacity?: number };

/** Fades its content while pressed. It has no default `accessibilityRole`, so always set one. */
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
