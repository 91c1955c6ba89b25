import { N__ } from '@/i18n/runtime';
import type { WallViz } from '@/records/fields';
import canvas from '../../../assets/images/create/canvas_mobile.png';
import grid from '../../../assets/images/create/grid_mobile.png';
import map from '../../../assets/images/create/map_mobile.png';
import shelf from '../../../assets/images/create/shelf_mobile.png';
import stream from '../../../assets/images/create/stream_mobile.png';
import timeline from '../../../assets/images/create/timeline_mobile.png';
import wall from '../../../assets/images/create/wall_mobile.png';

/** A board format that the user can pick. `layout` is the service's name for it. */
export type BoardFormat = { layout: WallViz; title: string; detail: string; picture: number };

const classicTimeline: BoardFormat = {
  layout: 'timeline',
  title: N__('Timeline'),
  detail: N__('Place content along a horizontal line.'),
  picture: timeline,
};

const plainShelf: BoardFormat = {
  layout: 'shelf',
  title: N__('Shelf'),
  detail: N__('Stack content in a series of columns.'),
  picture: shelf,
};

const createFormats = (shelfFormat: BoardFormat, ...timelines: BoardFormat[]): BoardFormat[] => [
  {
    layout: 'grid',
    title: N__('Wall'),
    detail: N__('Pack content in a brick-like layout.'),
    picture: wall,
  },
  {
    layout: 'free',
    title: N__('Canvas'),
    detail: N__('Scatter, group, and connect content in any way.'),
    picture: canvas,
  },
  {
    layout: 'stream',
    title: N__('Stream'),
    detail: N__('Streamline content in an easy to read, top-to-bottom feed.'),
    picture: stream,
  },
  {
    layout: 'matrix',
    title: N__('Grid'),
    detail: N__('Arrange content in rows of boxes.'),
    picture: grid,
  },
  shelfFormat,
  {
    layout: 'map',
    title: N__('Map'),
    detail: N__('Add content to points on a map.'),
    picture: map,
  },
  ...timelines,
];

/**
 * Returns the formats that the user can pick. If boards can have sections, the new timeline replaces the classic one. A
 * board that already uses the classic timeline is offered both.
 */
export function getFormats(current: WallViz, hasSections: boolean): BoardFormat[] {
  if (!hasSections) return createFormats(plainShelf, classicTimeline);
  return createFormats(
    { ...plainShelf, title: N__('Wall with sections (Shelf)') },
    {
      ...classicTimeline,
      layout: 'timeline_v2',
      title: N__('Timeline (New)'),
      detail: N__('Place content in a new horizontal design with support for sections.'),
    },
    ...(current === 'timeline' ? [{ ...classicTimeline, title: N__('Timeline (Classic)') }] : []),
  );
}
