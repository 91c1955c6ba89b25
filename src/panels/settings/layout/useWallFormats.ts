import { useWallLayoutSections } from '@/api/boards/useWallLayoutSections';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import type { IconName } from '@/ui/icons/Icon';

type WallViz = Wall['viz'];

export type WallFormat = {
  viz: WallViz;
  icon?: IconName;
  title: string;
  /** Empty until the service has returned the formats. */
  imageUrl: string;
};

const icons: Partial<Record<WallViz, IconName>> = {
  grid: 'wall-outline',
  free: 'canvas-outline',
  timeline_v2: 'timeline-outline',
  matrix: 'grid-outline',
  stream: 'stream-outline',
  map: 'map-outline',
  timeline: 'timeline-outline',
  shelf: 'wall-outline',
};

/** The formats that the user can choose, in the order shown. Some older boards use other formats. */
const offeredFormats: WallViz[] = ['grid', 'free', 'timeline_v2', 'matrix', 'stream', 'map'];

export function useWallFormats() {
  const { __ } = useTranslation();
  const { wallLayoutSections: sections, refetchWallLayoutSections } = useWallLayoutSections();
  const layouts = [...(sections?.simple ?? []), ...(sections?.advanced ?? [])];
  const olderTitles: Partial<Record<WallViz, string>> = {
    timeline: __('Timeline'),
    shelf: __('Shelf'),
  };

  function formatOf(viz: WallViz): WallFormat {
    // Skip the variants that group posts into sections. They have the same `value` as the plain formats.
    const layout = layouts.find(({ value, groupBy }) => value === viz && !groupBy);
    const icon = icons[viz];
    return {
      viz,
      icon,
      title: layout?.name ?? olderTitles[viz] ?? (icon ? '' : viz),
      imageUrl: layout?.imageUrl ?? '',
    };
  }
  return { formatOf, offeredFormats: offeredFormats.map(formatOf), refetchWallLayoutSections };
}
