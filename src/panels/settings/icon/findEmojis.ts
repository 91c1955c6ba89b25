import type { Emoji } from '@/api/media/emojis';

export function findEmojis(emojis: Emoji[], text: string): Emoji[] {
  const query = text.toLowerCase();
  return emojis.filter(({ name, keywords }) =>
    [name, ...keywords].some((word) => word.toLowerCase().includes(query)),
  );
}
