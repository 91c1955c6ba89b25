import { configuration } from '@/platform/configuration';
import { apiFetch } from '../serverClient';

export type Emoji = { name: string; url: string; keywords: string[] };

/** The emojis by category, in the order in which a picker shows the categories. */
export const fetchEmojis = () => apiFetch<Record<string, { emojis: Emoji[] }>>('emojis');

/** The picture of an emoji, by its code point in hexadecimal. */
export const emojiUrl = (code: string) =>
  `https://${configuration.staticHost}/icons/png/${code}.png`;

export const parseEmojiCategories = (labels: string[]) => labels.map((label) => ({ label }));
