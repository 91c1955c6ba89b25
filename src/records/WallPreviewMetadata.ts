import type { DashboardWall } from './DashboardWall';
import type { Wall } from './Wall';

/** The title and the background that a board's screen shows while the board is loading. */
export type WallPreviewMetadata = {
  luminanceName: 'light' | 'dark';
  backgroundColor: string;
  backgroundImageUrl: string;
  shouldBlurBackground: boolean;
  title: string;
};

/** Returns whether a board's background is blurred. Also accepts unvalidated records, which may lack `effects`. */
export const isBlurred = ({ effect, effects }: Partial<Wall['background']> = {}) =>
  effect === 'blur' || !!effects?.includes('blur');

export function getWallPreviewMetadata({
  title,
  background,
}: Pick<Wall, 'title' | 'background'>): WallPreviewMetadata {
  return {
    luminanceName: background.luminance_name === 'dark' ? 'dark' : 'light',
    backgroundColor: background.dominant_color_as_rgb,
    backgroundImageUrl: background.url,
    shouldBlurBackground: isBlurred(background),
    title,
  };
}

export function getDashboardWallPreviewMetadata({
  title,
  background,
}: Pick<DashboardWall, 'title' | 'background'>): WallPreviewMetadata {
  return {
    luminanceName: background.luminanceName === 'dark' ? 'dark' : 'light',
    backgroundColor: background.dominantColorAsRgb,
    backgroundImageUrl: background.url,
    shouldBlurBackground: background.effect === 'blur',
    title,
  };
}

/** Accepts boards from lookups, whose keys are in snake_case, and from dashboard lists, whose keys are in camelCase. */
export function getPreviewMetadata({
  title = '',
  background,
}: {
  title?: string;
  background?: Wall['background'] | DashboardWall['background'];
}): WallPreviewMetadata | undefined {
  if (!background) return undefined;
  return 'luminance_name' in background
    ? getWallPreviewMetadata({ title, background })
    : getDashboardWallPreviewMetadata({ title, background });
}
