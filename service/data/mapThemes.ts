import { backgroundOf, findWallpaper } from './wallpapers';

export const mapThemes = [
  ['Streets', 'Chalk'],
  ['Outdoors', 'Meadow'],
  ['Watercolour', 'Lagoon'],
  ['Night', 'Night sky'],
].map(([name, wallpaper], index) => {
  const background = backgroundOf(findWallpaper(wallpaper!));
  return {
    id: index + 1,
    font_id: 1,
    name: name!.toLowerCase(),
    full_name: name,
    color_scheme: background.luminance_name,
    preview_url: background.thumbnail_url,
    background: { ...background, name },
  };
});
