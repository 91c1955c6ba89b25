import { Text, type StyleProp, type TextStyle } from 'react-native';

type EmojiImageProps = { emoji: string; size?: number; style?: StyleProp<TextStyle> };

/** One emoji, large enough to head a dialog. */
export const EmojiImage = ({ emoji, size = 64, style }: EmojiImageProps) => (
  <Text
    aria-hidden
    allowFontScaling={false}
    style={[{ fontSize: size * 0.75, lineHeight: size, textAlign: 'center' }, style]}
  >
    {emoji}
  </Text>
);
