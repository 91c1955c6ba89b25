import { Text, type TextProps } from 'react-native';
import { useTailwind, useTailwindEnvironment } from '../theme/TailwindContainer';
import { getAuthTextStyle, getFittingStyle, type AuthTextVariant } from './textStyles';

type AuthTextProps = TextProps & { variant: AuthTextVariant };

/** Allows a line break after the slash in "name/name", which would otherwise break mid-word. */
const allowSlashBreaks = (text: string) => text.replace(/(\p{L})\/(?=\p{L})/gu, '$1/\u200B');

export function AuthText({ variant, style, children, ...props }: AuthTextProps) {
  const colorStyle = useTailwind()('text-dark-text dark:text-light-text');
  const textStyle = getAuthTextStyle(variant);
  const fittingStyle = getFittingStyle(textStyle, children, useTailwindEnvironment());
  return (
    <Text {...props} style={[textStyle, fittingStyle, colorStyle, style]}>
      {typeof children === 'string' ? allowSlashBreaks(children) : children}
    </Text>
  );
}
