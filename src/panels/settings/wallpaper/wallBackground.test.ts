import type { Wallpaper } from '@/api/boards/backgrounds';
import { WallBackground } from '@/records/WallBackground';
import { isBlurred } from '@/records/WallPreviewMetadata';
import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';
import { wallpapersToBackgrounds, createCustomBackground, withBlur } from './wallBackground';

const chalk = {
  id: 'solid_colors_1',
  url: 'https://static.corkel.test/wallpaper/chalk.png',
  thumbnail_url: 'https://static.corkel.test/wallpaper_thumbnails/chalk.png',
  fill: 'tile',
  is_custom: false,
  primary_color: [10, 20, 30],
  primary_color_as_rgb: 'rgb(10,20,30)',
  primary_text_color: 'white',
} as unknown as Wallpaper;

it('creates valid backgrounds from incomplete entries of the catalogue', () => {
  const [background, ...others] = wallpapersToBackgrounds([chalk, { ...chalk, url: 'chalk.png' }]);
  expect(others).toEqual([]);
  expect(WallBackground.parse(background)).toEqual(background);
  expect(background).toMatchObject({
    fill: 'tile',
    effects: [],
    luminance_name: 'dark',
    dominant_color: [10, 20, 30],
    dominant_color_as_rgb: 'rgb(10,20,30)',
  });
});

it('resets the tiling, blur and thumbnail when a custom picture replaces a wallpaper', () => {
  const [previous] = wallpapersToBackgrounds([chalk]);
  const background = createCustomBackground(withBlur(previous!, true), {
    image_url: 'https://pictures.test/etna.jpg',
    image_color: 'rgb(200,100,50)',
    image_luminance: 'light',
  } as DisplayAttributes);
  expect(WallBackground.parse(background)).toEqual(background);
  expect(background).not.toHaveProperty('thumbnail_url');
  expect(background).toMatchObject({
    is_custom: true,
    fill: 'cover',
    dominant_color: [200, 100, 50],
    luminance_name: 'light',
  });
  expect(isBlurred(background)).toBe(false);
});

it('removes the blur from a legacy background', () => {
  const [background] = wallpapersToBackgrounds([{ ...chalk, effect: 'blur' }]);
  expect(isBlurred(background)).toBe(true);
  expect(isBlurred(withBlur(background!, false))).toBe(false);
});
