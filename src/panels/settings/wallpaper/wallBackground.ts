import type { Wallpaper } from '@/api/boards/backgrounds';
import { WallBackground } from '@/records/WallBackground';
import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';

export const isFullPage = ({ is_full_page }: WallBackground) => is_full_page ?? true;

export const getThumbnailUrl = ({ thumbnail_url, url }: WallBackground) => thumbnail_url || url;

/** Turns the blur on or off. Sets both fields, because older boards have a single `effect` instead of a list. */
export const withBlur = (background: WallBackground, isOn: boolean): WallBackground => ({
  ...background,
  effect: isOn ? 'blur' : '',
  effects: isOn ? ['blur'] : [],
});

/**
 * Converts the service's wallpapers to board backgrounds. Adds missing fields, and leaves out wallpapers without a
 * picture.
 */
export const wallpapersToBackgrounds = (wallpapers: Wallpaper[]): WallBackground[] =>
  wallpapers.flatMap((wallpaper) => {
    const definedFields = Object.entries(wallpaper).filter(([, value]) => value != null);
    const { data } = WallBackground.safeParse({
      luminance_name: wallpaper.primary_text_color === 'white' ? 'dark' : 'light',
      dominant_color: wallpaper.primary_color,
      dominant_color_as_rgb: wallpaper.primary_color_as_rgb,
      // Without these defaults, missing values would be saved as "unknown".
      fill: 'cover',
      effect: '',
      primary_text_color: null,
      accent_text_color: null,
      type: null,
      ...Object.fromEntries(definedFields),
    });
    return data?.url ? [data] : [];
  });

export function createCustomBackground(
  previous: WallBackground,
  { image_url, image_color, image_luminance }: DisplayAttributes,
): WallBackground {
  const { thumbnail_url, ...background } = previous;
  const color = image_color.match(/\d+/g)?.map(Number);
  return {
    ...background,
    url: image_url,
    is_custom: true,
    is_full_page: true,
    fill: 'cover',
    effect: '',
    effects: [],
    ...(color?.length === 3 && {
      dominant_color: color as WallBackground['dominant_color'],
      dominant_color_as_rgb: image_color,
      luminance_name: image_luminance === 'dark' ? 'dark' : 'light',
    }),
  };
}
