import { Text, type TextProps } from 'react-native';
import { useTailwind, useTailwindEnvironment } from '../theme/TailwindContainer';
import { getAuthTextStyle, unbroken, type AuthTextVariant } from './textStyles';

type AuthTextProps = TextProps & { variant: AuthTextVariant };

/** A line may end behind the slash of two names, which would else be broken anywhere. */
const breakable = (text: string) => text.replace(/(\p{L})\/(?=\p{L})/gu, '$1/\u200B');

/** The text of the welcome and sign-in screens. */
export function AuthText({ variant, style, children, ...props }: AuthTextProps) {
  const colorStyle = useTailwind()('text-dark-text dark:text-light-text');
  const textStyle = getAuthTextStyle(variant);
  const fittingStyle = unbroken(textStyle, children, useTailwindEnvironment());
  return (
    <Text {...props} style={[textStyle, fittingStyle, colorStyle, style]}>
      {typeof children === 'string' ? breakable(children) : children}
    </Text>
  );
}
