import { z } from 'zod';
import { configuration } from '@/platform/configuration';
import { apiFetch } from '../serverClient';

const Emoji = z.object({ name: z.string(), url: z.string(), keywords: z.array(z.string()) });
export type Emoji = z.infer<typeof Emoji>;

const EmojiCatalogue = z
  .record(z.string(), z.object({ emojis: z.array(Emoji) }))
  // A service in trouble may answer with an empty record.
  .refine((categories) => Object.keys(categories).length > 0);

/** The emojis by category, in the order in which a picker shows the categories. */
export const fetchEmojis = async () => EmojiCatalogue.parse(await apiFetch('emojis'));

/** The picture of an emoji, by its code point in hexadecimal. */
export const emojiUrl = (code: string) =>
  `https://${configuration.staticHost}/icons/png/${code}.png`;

export const parseEmojiCategories = (labels: string[]) => labels.map((label) => ({ label }));
