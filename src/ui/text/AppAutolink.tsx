import { Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { openInSystem } from '@/platform/links';
import { useTailwind } from '../theme/TailwindContainer';
import { findLinks, type LinkKinds } from './findLinks';
import { getTextStyle, type TextVariant } from './textStyles';

type AppAutolinkProps = Omit<TextProps, 'children'> &
  LinkKinds & {
    variant: TextVariant;
    text: string;
    linkStyle?: StyleProp<TextStyle>;
    /** Leaves "https://" and "www." out of what is shown. */
    stripPrefix?: boolean;
  };

/** A plain text whose addresses and numbers can be pressed. */
export function AppAutolink({
  variant,
  text,
  style,
  linkStyle,
  url = true,
  email = true,
  phone = true,
  stripPrefix = true,
  ...props
}: AppAutolinkProps) {
  const tailwind = useTailwind();
  const color = 'text-dark-text dark:text-light-text';

  return (
    <Text {...props} style={[getTextStyle(variant), tailwind(color, 'text-start'), style]}>
      {findLinks(text, { url, email, phone }).map((part, index) =>
        part.href ? (
          <Text
            key={index}
            accessibilityRole="link"
            style={[tailwind(color, 'underline'), linkStyle]}
            onPress={() => openInSystem(part.href!)}
          >
            {stripPrefix ? part.text.replace(/^(https?:\/\/)?(www\.)?/i, '') : part.text}
          </Text>
        ) : (
          part.text
        ),
      )}
    </Text>
  );
}
