import type { DashboardWall } from './DashboardWall';
import type { Wall } from './Wall';

/** What the first frame of an opening board shows, before the board itself has arrived. */
export type WallPreviewMetadata = {
  luminanceName: 'light' | 'dark';
  backgroundColor: string;
  backgroundImageUrl: string;
  shouldBlurBackground: boolean;
  title: string;
};

/** Also of a record that nobody has checked: the effects are missing in some. */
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

/** The same of a board in whichever form a list, a search or a lookup gives it. */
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
