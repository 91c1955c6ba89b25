import { configuration } from '@/platform/configuration';
import { apiFetch, jsonApiFetch } from './core';

type Emoji = { name: string; url: string; keywords: string[] };

/** The emojis by category, in the order in which a picker shows the categories. */
export const fetchEmojis = () => apiFetch<Record<string, { emojis: Emoji[] }>>('emojis');

/** The picture of an emoji, by its code point in hexadecimal. */
export const emojiUrl = (code: string) =>
  `https://${configuration.staticHost}/icons/png/${code}.png`;

export const parseEmojiCategories = (labels: string[]) => labels.map((label) => ({ label }));

type Background = { id: string; url: string; [key: string]: unknown };

const fetchGroup = (group: string) => async (): Promise<Background[]> => {
  const { data } = await jsonApiFetch<{ data: { attributes: Background }[] }>(
    `backgrounds/${group}`,
  );
  return data.map(({ attributes }) => attributes);
};

export const fetchColorBackgrounds = fetchGroup('solid_colors');
export const fetchPictureBackgrounds = fetchGroup('pictures');
export const fetchGradientBackgrounds = fetchGroup('gradients');
export const fetchPatternBackgrounds = fetchGroup('patterns');

export async function fetchBackgrounds(): Promise<Background[]> {
  const groups = await Promise.all([
    fetchColorBackgrounds(),
    fetchPictureBackgrounds(),
    fetchGradientBackgrounds(),
    fetchPatternBackgrounds(),
  ]);
  return groups.flat();
}
