import type { Emoji } from '@/api/media/emojis';

/** Returns the emojis whose name or keywords contain the text. */
export function findEmojis(emojis: Emoji[], text: string): Emoji[] {
  const query = text.toLowerCase();
  return emojis.filter(({ name, keywords }) =>
    [name, ...keywords].some((word) => word.toLowerCase().includes(query)),
  );
}
