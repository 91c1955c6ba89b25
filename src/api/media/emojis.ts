import { apiFetch } from '../serverClient';

type Emoji = { name: string; url: string; keywords: string[] };

/** The emojis by category, in the order in which a picker shows the categories. */
export const fetchEmojis = () => apiFetch<Record<string, { emojis: Emoji[] }>>('emojis');
