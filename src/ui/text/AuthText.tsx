import { Text, type TextProps } from 'react-native';
import { useTailwind } from '../theme/TailwindContainer';
import { getAuthTextStyle, type AuthTextVariant } from './textStyles';

type AuthTextProps = TextProps & { variant: AuthTextVariant };

/** The text of the welcome and sign-in screens. */
export function AuthText({ variant, style, ...props }: AuthTextProps) {
  const colorStyle = useTailwind()('text-dark-text dark:text-light-text');
  return <Text {...props} style={[getAuthTextStyle(variant), colorStyle, style]} />;
}
