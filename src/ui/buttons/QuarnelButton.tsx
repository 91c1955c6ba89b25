import type { ComponentType, ReactNode } from 'react';
import type { PressableStateCallbackType } from 'react-native';
import { Pressable, type PressableProps } from '../primitives';
import { getButtonColor, useResolvedButtonStyle, type ButtonStyle } from './buttonColors';
import { useTouchArea, type MinimumTappableSize } from './tappableArea';

type ContentState = PressableStateCallbackType & { color?: string };

export type QuarnelButtonProps = Omit<PressableProps, 'children'> & {
  buttonStyle?: ButtonStyle;
  active?: boolean;
  minimumTappableSize?: MinimumTappableSize;
  children?: ReactNode | ((state: ContentState) => ReactNode);
  PressableComponent?: ComponentType<PressableProps>;
};

/**
 * The base of the design kit's coloured buttons. If `children` is a function, it receives the colour for the button's
 * content.
 */
export function QuarnelButton({
  buttonStyle = 'secondary',
  active = false,
  disabled = false,
  minimumTappableSize,
  hitSlop,
  onLayout,
  style,
  children,
  PressableComponent = Pressable,
  ...props
}: QuarnelButtonProps) {
  const { backgroundColor, color } = useResolvedButtonStyle(buttonStyle);
  const touchArea = useTouchArea({ minimumTappableSize, hitSlop, onLayout });

  return (
    <PressableComponent
      accessibilityRole="button"
      {...props}
      {...touchArea}
      disabled={disabled}
      style={(state) => [
        { backgroundColor: getButtonColor(backgroundColor, { ...state, active, disabled }) },
        typeof style === 'function' ? style(state) : style,
      ]}
    >
      {typeof children === 'function'
        ? (state) =>
            children({ ...state, color: getButtonColor(color, { ...state, active, disabled }) })
        : children}
    </PressableComponent>
  );
}
