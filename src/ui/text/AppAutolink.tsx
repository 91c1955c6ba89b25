import type { StyleProp, TextStyle } from 'react-native';
import { openOutside } from '../openOutside';
import { Text } from '../primitives';
import { AppText, type AppTextProps } from './AppText';
import { findLinks, type LinkKinds } from './findLinks';

type AppAutolinkProps = Omit<AppTextProps, 'children'> &
  LinkKinds & {
    text: string;
    linkStyle?: StyleProp<TextStyle>;
    /** Whether to hide "https://" and "www." in the visible text. */
    stripPrefix?: boolean;
    /** By default, links open outside the app. */
    onPressUrl?: (url: string) => void;
  };

/** Plain text in which web addresses, email addresses and phone numbers are links. */
export const AppAutolink = ({
  text,
  linkStyle,
  url = true,
  email = true,
  phone = true,
  stripPrefix = true,
  onPressUrl = openOutside,
  ...props
}: AppAutolinkProps) => (
  <AppText {...props}>
    {findLinks(text, { url, email, phone }).map((part, index) =>
      part.href ? (
        <Text
          key={index}
          accessibilityRole="link"
          className="text-dark-text dark:text-light-text underline"
          style={linkStyle}
          onPress={() => onPressUrl(part.href!)}
        >
          {stripPrefix ? part.text.replace(/^(https?:\/\/)?(www\.)?/i, '') : part.text}
        </Text>
      ) : (
        part.text
      ),
    )}
  </AppText>
);
