import type { ComponentProps, ComponentType } from 'react';
import { TextInput } from 'react-native';
import { useTailwind } from '../theme/TailwindContainer';
import { UIColor } from './styles';

type InputProps = ComponentProps<typeof TextInput>;
type BaseTextInputProps = InputProps & { Input?: ComponentType<InputProps> };

/** The plain field of the older forms. */
export const BaseTextInput = ({ Input = TextInput, style, ...props }: BaseTextInputProps) => (
  <Input
    placeholderTextColor={UIColor.muted}
    {...props}
    style={[{ fontFamily: 'Inter' }, useTailwind()('text-start'), style]}
  />
);
