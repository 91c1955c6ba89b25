import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';
import { useTailwind } from '../theme/TailwindContainer';
import { UIColor } from './styles';

/** The plain field of the older forms. */
export const BaseTextInput = ({ style, ...props }: ComponentProps<typeof TextInput>) => (
  <TextInput
    placeholderTextColor={UIColor.muted}
    {...props}
    style={[{ fontFamily: 'Inter' }, useTailwind()('text-start'), style]}
  />
);
