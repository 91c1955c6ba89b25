import { useWallLayoutSections } from '@/api/boards/useWallLayoutSections';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import type { IconName } from '@/ui/icons/Icon';

type WallViz = Wall['viz'];

export type WallFormat = {
  viz: WallViz;
  icon?: IconName;
  title: string;
  /** Empty while the service has not told it. */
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

/** In this order. Older boards have other formats, which no board can take any more. */
const offeredFormats: WallViz[] = ['grid', 'free', 'timeline_v2', 'matrix', 'stream', 'map'];

/** The formats as the settings name them, which is as the service does. */
export function useWallFormats() {
  const { __ } = useTranslation();
  const { wallLayoutSections: sections, refetchWallLayoutSections } = useWallLayoutSections();
  const known = [...(sections?.simple ?? []), ...(sections?.advanced ?? [])];
  const olderTitles: Partial<Record<WallViz, string>> = {
    timeline: __('Timeline'),
    shelf: __('Shelf'),
  };

  function formatOf(viz: WallViz): WallFormat {
    // A format that begins with sections has the same value as the plain one.
    const layout = known.find(({ value, groupBy }) => value === viz && !groupBy);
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
