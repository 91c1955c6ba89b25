import type { ComponentProps } from 'react';
import { Text } from '../primitives';
import { getTextStyle, type TextVariant } from './textStyles';

export const defaultTextClasses = 'text-dark-text dark:text-light-text text-start';

export type AppTextProps = ComponentProps<typeof Text> & { variant: TextVariant };

export const AppText = ({ variant, className = '', style, ...props }: AppTextProps) => (
  <Text
    {...props}
    className={`${defaultTextClasses} ${className}`}
    style={[getTextStyle(variant), style]}
  />
);
