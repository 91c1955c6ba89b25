import { Text, type TextProps } from 'react-native';
import { useTailwind } from '../theme/TailwindContainer';
import { getAuthTextStyle, type AuthTextVariant } from './textStyles';

type AuthTextProps = TextProps & { variant: AuthTextVariant };

/** A line may end behind the slash of two names, which would else be broken anywhere. */
const breakable = (text: string) => text.replace(/(\p{L})\/(?=\p{L})/gu, '$1/\u200B');

/** The text of the welcome and sign-in screens. */
export function AuthText({ variant, style, children, ...props }: AuthTextProps) {
  const colorStyle = useTailwind()('text-dark-text dark:text-light-text');
  return (
    <Text {...props} style={[getAuthTextStyle(variant), colorStyle, style]}>
      {typeof children === 'string' ? breakable(children) : children}
    </Text>
  );
}
