import { Text, type TextProps } from 'react-native';
import { tw } from '../theme/tw';
import { useDefaultTextColorClass } from '../theme/useTheme';
import { getAuthTextStyle, type AuthTextVariant } from './textStyles';

type AuthTextProps = TextProps & { variant: AuthTextVariant };

/** The text of the welcome and sign-in screens. */
export function AuthText({ variant, style, ...props }: AuthTextProps) {
  const colorStyle = tw(useDefaultTextColorClass());
  return <Text {...props} style={[getAuthTextStyle(variant), colorStyle, style]} />;
}
