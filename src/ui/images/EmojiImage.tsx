import { useState, type ComponentProps } from 'react';
import { configuration } from '@/platform/configuration';
import { Text } from '../primitives';
import { ProcessedExpoImage } from './ProcessedExpoImage';

type EmojiImageProps = Omit<ComponentProps<typeof ProcessedExpoImage>, 'source' | 'onError'> & {
  emoji: string;
};

/** Shows an emoji as a picture so that it looks the same on every device. */
export function EmojiImage({ emoji, ...props }: EmojiImageProps) {
  const [failedEmoji, setFailedEmoji] = useState<string>();
  const code = emoji.codePointAt(0);
  if (!code) return null;

  // If the picture can't be loaded, for example because the device is offline, show the emoji as text.
  if (emoji === failedEmoji) {
    return (
      <Text
        aria-hidden
        allowFontScaling={false}
        className="text-dark-text dark:text-light-text"
        style={{ fontSize: 48, lineHeight: 64 }}
      >
        {emoji}
      </Text>
    );
  }
  const uri = `https://${configuration.staticHost}/icons/png/${code.toString(16)}.png`;
  return (
    <ProcessedExpoImage
      className="w-16 aspect-square"
      {...props}
      source={{ uri }}
      onError={() => setFailedEmoji(emoji)}
    />
  );
}
