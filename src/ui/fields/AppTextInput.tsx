import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';
import { getTextStyle, type TextVariant } from '../text/textStyles';
import { tw } from '../theme/tw';
import { useDefaultTextColorClass } from '../theme/useTheme';

type AppTextInputProps = ComponentProps<typeof TextInput> & { variant?: TextVariant };

/** A bare input in the kit's type. */
export function AppTextInput({ variant, style, ...props }: AppTextInputProps) {
  const colorStyle = tw(useDefaultTextColorClass());
  const textStyle = variant && getTextStyle(variant, { includeLineHeight: false });
  return <TextInput {...props} style={[textStyle, colorStyle, style]} />;
}
