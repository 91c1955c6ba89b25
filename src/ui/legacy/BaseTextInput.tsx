import type { ComponentProps, ComponentType, Ref } from 'react';
import { TextInput } from 'react-native';
import { useTailwind } from '../theme/TailwindContainer';
import { UIColor } from './styles';

type InputProps = ComponentProps<typeof TextInput> & { ref?: Ref<TextInput> };
type BaseTextInputProps = InputProps & { Input?: ComponentType<InputProps> };

/** The plain field of the older forms. */
export const BaseTextInput = ({ Input = TextInput, style, ...props }: BaseTextInputProps) => (
  <Input
    placeholderTextColor={UIColor.muted}
    {...props}
    style={[{ fontFamily: 'Inter' }, useTailwind()('text-start'), style]}
  />
);
