import type { Emoji } from '@/api/media/emojis';

/** Those with the text in their name or in a word that stands for them. */
export function findEmojis(emojis: Emoji[], text: string): Emoji[] {
  const searched = text.toLowerCase();
  return emojis.filter(({ name, keywords }) =>
    [name, ...keywords].some((word) => word.toLowerCase().includes(searched)),
  );
}
