import { notFound } from '../access';
import { staticHost } from '../configuration';
import { mapThemes } from '../data/mapThemes';
import { backgroundOf, type Wallpaper, wallpaperGroups, wallpapers } from '../data/wallpapers';
import type { Router } from '../router';

const wallpaperRecord = (wallpaper: Wallpaper, index: number) => ({
  ...backgroundOf(wallpaper),
  id: `${wallpaper.group}_${index + 1}`,
  name: wallpaper.name,
  category: wallpaper.group,
  is_title_bar_transparent_by_default: wallpaper.group === 'pictures',
  sample: false,
  palette_order: index,
});

type Format = { name: string; value: string; groupBy?: 'section'; isFeatured?: boolean };

const formats: Record<'simple' | 'advanced', Format[]> = {
  simple: [
    { name: 'Wall', value: 'grid', isFeatured: true },
    { name: 'Sections', value: 'grid', groupBy: 'section', isFeatured: true },
    { name: 'Stream', value: 'stream' },
    { name: 'Grid', value: 'matrix' },
  ],
  advanced: [
    { name: 'Timeline', value: 'timeline_v2' },
    { name: 'Map', value: 'map' },
    { name: 'Canvas', value: 'free' },
    { name: 'Table', value: 'table' },
  ],
};

function formatRecord({ name, value, groupBy, isFeatured }: Format) {
  const folder = `https://${staticHost}/formats/${groupBy ? 'sections' : value}`;
  const picture = (kind: string) => ({ path: `${folder}/${kind}.png` });
  return {
    name,
    value,
    icon: picture('icon'),
    preview: picture('preview'),
    previewMobile: picture('preview_mobile'),
    thumbnail: isFeatured ? picture('thumbnail') : null,
    groupBy: groupBy ?? null,
  };
}

/** Serves the wallpapers, map themes and board formats that users can choose. */
export function catalogueRoutes(router: Router) {
  router.get('/api/7/backgrounds/{group}', ({ params: { group = '' } }) => {
    if (!(group in wallpaperGroups)) throw notFound('There are no such wallpapers.');
    const found = wallpapers.filter((wallpaper) => wallpaper.group === group);
    return { data: found.map(wallpaperRecord).map((attributes) => ({ attributes })) };
  });
  router.get('/api/7/themes/map', () => ({
    data: mapThemes.map((attributes) => ({ attributes })),
  }));
  router.get('/api/7/wall_layouts', () => ({
    simple: formats.simple.map(formatRecord),
    advanced: formats.advanced.map(formatRecord),
  }));
}
