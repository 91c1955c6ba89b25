import type { ComponentType } from 'react';
import {
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { getColor } from '../theme/palette';
import { useTailwind } from '../theme/TailwindContainer';
import { AppText } from '../text/AppText';
import type { TextVariant } from '../text/textStyles';
import { colorPair, stateColor, useStateColors, type ButtonColors } from './buttonColors';
import { useTouchArea, type TouchAreaProps } from './tappableArea';

const quiet = colorPair('dark-text-400', 'light-text-400');

export const PlainButtonStyles = {
  primary: {
    normal: getColor('corkel-pink'),
    pressed: colorPair('corkel-pink-100', 'corkel-pink-900'),
    disabled: getColor('corkel-pink-100'),
  },
  secondary: {
    normal: colorPair('dark-text-200', 'light-text-200'),
    pressed: quiet,
    disabled: quiet,
  },
  danger: {
    normal: getColor('danger-100'),
    pressed: getColor('danger-50'),
    disabled: getColor('danger-50'),
  },
};

export type PlainButtonProps = Omit<PressableProps, 'children' | 'hitSlop' | 'onLayout'> &
  TouchAreaProps & {
    title: string;
    titleVariant?: TextVariant;
    titleStyle?:
      StyleProp<TextStyle> | ((state: PressableStateCallbackType) => StyleProp<TextStyle>);
    buttonStyle?: keyof typeof PlainButtonStyles | { color: ButtonColors };
    active?: boolean;
    className?: string;
    PressableComponent?: ComponentType<PressableProps>;
  };

/** A title that is a button, without a background. */
export function PlainButton({
  title,
  titleVariant = 'body-bold',
  titleStyle,
  buttonStyle = 'secondary',
  active,
  disabled,
  minimumTappableSize,
  hitSlop,
  onLayout,
  className,
  style,
  PressableComponent = Pressable,
  ...props
}: PlainButtonProps) {
  const tailwind = useTailwind();
  const touchArea = useTouchArea({ minimumTappableSize, hitSlop, onLayout });
  const colors = useStateColors(
    typeof buttonStyle === 'string' ? PlainButtonStyles[buttonStyle] : buttonStyle.color,
  );

  return (
    <PressableComponent
      {...props}
      {...touchArea}
      accessibilityRole="button"
      disabled={disabled}
      style={(state) => [
        tailwind('items-center justify-center', className),
        typeof style === 'function' ? style(state) : style,
      ]}
    >
      {(state) => (
        <AppText
          variant={titleVariant}
          style={[
            { color: stateColor(colors, { ...state, active, disabled }) },
            typeof titleStyle === 'function' ? titleStyle(state) : titleStyle,
          ]}
        >
          {title}
        </AppText>
      )}
    </PressableComponent>
  );
}
