import type { ComponentType } from 'react';
import type { PressableStateCallbackType, StyleProp, TextStyle } from 'react-native';
import { Pressable, type PressableProps } from '../primitives';
import { getColor } from '../theme/palette';
import { AppText } from '../text/AppText';
import type { TextVariant } from '../text/textStyles';
import { colorPair, getButtonColor, useButtonColors, type ButtonColors } from './buttonColors';
import { useTouchArea, type MinimumTappableSize } from './tappableArea';

const mutedColor = colorPair('dark-text-400', 'light-text-400');

export const PlainButtonStyles = {
  primary: {
    normal: colorPair('corkel-pink', 'corkel-pink', 'corkel-pink-400'),
    pressed: colorPair('corkel-pink-100', 'corkel-pink-900'),
    disabled: getColor('corkel-pink-100'),
  },
  secondary: {
    normal: colorPair('dark-text-200', 'light-text-200'),
    pressed: mutedColor,
    disabled: mutedColor,
  },
  danger: {
    normal: colorPair('danger-100', 'danger-100', 'scarlet-400'),
    pressed: getColor('danger-50'),
    disabled: getColor('danger-50'),
  },
};

type PlainButtonProps = Omit<PressableProps, 'children' | 'accessibilityRole'> & {
  title: string;
  titleVariant?: TextVariant;
  titleStyle?: StyleProp<TextStyle> | ((state: PressableStateCallbackType) => StyleProp<TextStyle>);
  buttonStyle?: keyof typeof PlainButtonStyles | { color: ButtonColors };
  active?: boolean;
  minimumTappableSize?: MinimumTappableSize;
  PressableComponent?: ComponentType<PressableProps>;
};

/** A text button without a background. For one with a background, use `TextButton`. */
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
  PressableComponent = Pressable,
  ...props
}: PlainButtonProps) {
  const touchArea = useTouchArea({ minimumTappableSize, hitSlop, onLayout });
  const colors = useButtonColors(
    typeof buttonStyle === 'string' ? PlainButtonStyles[buttonStyle] : buttonStyle.color,
  );

  return (
    <PressableComponent
      {...props}
      {...touchArea}
      accessibilityRole="button"
      disabled={disabled}
      className={['items-center justify-center', className]}
    >
      {(state) => (
        <AppText
          variant={titleVariant}
          style={[
            { color: getButtonColor(colors, { ...state, active, disabled }) },
            typeof titleStyle === 'function' ? titleStyle(state) : titleStyle,
          ]}
        >
          {title}
        </AppText>
      )}
    </PressableComponent>
  );
}
