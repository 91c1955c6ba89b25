import { staticHost } from '../configuration';

export type Rgb = [number, number, number];

export const wallpaperGroups = {
  pictures: 'picture',
  solid_colors: 'solid_color',
  gradients: 'gradient',
  patterns: 'pattern',
  art_illustrations: 'art_illustration',
} as const;
type WallpaperGroup = keyof typeof wallpaperGroups;

export type Wallpaper = { group: WallpaperGroup; name: string; main: Rgb; second: Rgb };

const table: Record<WallpaperGroup, [name: string, main: Rgb, second: Rgb][]> = {
  pictures: [
    ['Morning lake', [142, 197, 214], [38, 92, 110]],
    ['Desert', [244, 196, 140], [150, 76, 48]],
    ['Pine forest', [176, 205, 184], [29, 68, 56]],
    ['Lavender hills', [214, 196, 232], [94, 70, 132]],
    ['Night sky', [38, 44, 84], [12, 16, 38]],
    ['Coast', [170, 216, 230], [214, 176, 120]],
    ['Meadow', [190, 222, 240], [92, 148, 74]],
    ['Snow', [214, 228, 240], [120, 146, 176]],
  ],
  solid_colors: [
    ['Chalk', [245, 243, 238], [245, 243, 238]],
    ['Blackboard', [42, 58, 52], [42, 58, 52]],
    ['Sunflower', [255, 209, 102], [255, 209, 102]],
    ['Rose', [244, 172, 190], [244, 172, 190]],
    ['Sky', [160, 205, 240], [160, 205, 240]],
    ['Mint', [168, 224, 200], [168, 224, 200]],
    ['Plum', [92, 54, 102], [92, 54, 102]],
  ],
  gradients: [
    ['Sunrise', [255, 190, 150], [236, 110, 140]],
    ['Lagoon', [120, 214, 206], [44, 120, 176]],
    ['Orchard', [232, 224, 140], [108, 174, 92]],
    ['Dusk', [120, 98, 168], [40, 36, 82]],
    ['Peach', [255, 226, 200], [250, 176, 160]],
    ['Ocean floor', [42, 96, 130], [14, 36, 66]],
  ],
  patterns: [
    ['Dots', [250, 236, 214], [236, 196, 140]],
    ['Squared paper', [246, 249, 252], [200, 218, 234]],
    ['Waves', [206, 232, 238], [140, 196, 212]],
    ['Stripes', [252, 232, 236], [244, 200, 212]],
    ['Stars', [44, 50, 92], [250, 214, 120]],
    ['Corkboard', [214, 170, 118], [184, 134, 84]],
  ],
  art_illustrations: [
    ['Paper cut', [250, 222, 190], [226, 110, 82]],
    ['Balloons', [200, 228, 244], [238, 120, 120]],
    ['Garden', [226, 238, 206], [110, 156, 88]],
    ['Deep space', [32, 30, 66], [150, 120, 220]],
    ['Confetti', [255, 250, 240], [240, 150, 80]],
  ],
};

export const wallpapers: Wallpaper[] = (Object.keys(table) as WallpaperGroup[]).flatMap((group) =>
  table[group].map(([name, main, second]) => ({ group, name, main, second })),
);

export const slugOf = (name: string) =>
  name
    .toLowerCase()
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .replace(/[^a-z0-9]+/g, '_')
    .replace(/^_|_$/g, '');

export const toCssColor = (color: Rgb) => `rgb(${color.join(',')})`;

export const isLight = ([red, green, blue]: Rgb) =>
  0.299 * red + 0.587 * green + 0.114 * blue > 170;

/** Returns a wallpaper in the format of a board's `background` field. */
export function backgroundOf({ group, name, main, second }: Wallpaper) {
  const file = `${group}/${slugOf(name)}.png`;
  const textColor = (color: Rgb) => (isLight(color) ? 'black' : 'white');
  return {
    url: `https://${staticHost}/wallpaper/${file}`,
    thumbnail_url: `https://${staticHost}/wallpaper_thumbnails/${file}`,
    fill: group === 'patterns' ? 'tile' : 'cover',
    effect: '' as string | null,
    effects: [] as string[],
    is_full_page: true,
    is_custom: false,
    primary_color: main,
    primary_color_as_rgb: toCssColor(main),
    primary_text_color: textColor(main),
    accent_color: second,
    accent_color_as_rgb: toCssColor(second),
    accent_text_color: textColor(second),
    type: wallpaperGroups[group],
    width: group === 'patterns' ? 240 : 1600,
    height: group === 'patterns' ? 240 : 1200,
    luminance_name: isLight(main) ? 'light' : 'dark',
    dominant_color: main,
    dominant_color_as_rgb: toCssColor(main),
  };
}
export type Background = ReturnType<typeof backgroundOf>;

export function findWallpaper(name: string): Wallpaper {
  const found = wallpapers.find((wallpaper) => wallpaper.name === name);
  if (!found) throw new Error(`There is no wallpaper "${name}"`);
  return found;
}
