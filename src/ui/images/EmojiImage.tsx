import type { ComponentProps } from 'react';
import { configuration } from '@/platform/configuration';
import { ProcessedExpoImage } from './ProcessedExpoImage';

type EmojiImageProps = Omit<ComponentProps<typeof ProcessedExpoImage>, 'source'> & {
  emoji: string;
};

/** One emoji as a picture, which looks the same on every device. */
export function EmojiImage({ emoji, ...props }: EmojiImageProps) {
  const code = emoji.codePointAt(0);
  if (!code) return null;
  const uri = `https://${configuration.staticHost}/icons/png/${code.toString(16)}.png`;
  return <ProcessedExpoImage className="w-16 aspect-square" {...props} source={{ uri }} />;
}
