import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';
import { UIColor } from './styles';

/** The plain field of the older forms. */
export const BaseTextInput = ({ style, ...props }: ComponentProps<typeof TextInput>) => (
  <TextInput
    placeholderTextColor={UIColor.muted}
    {...props}
    style={[{ fontFamily: 'Inter' }, style]}
  />
);
