import { getFormats } from './formats';

const titles = (...options: Parameters<typeof getFormats>) =>
  getFormats(...options).map(({ layout, title }) => `${layout}: ${title}`);

it('lists all formats, each with the name that the service uses', () => {
  expect(titles('grid', false)).toEqual([
    'grid: Wall',
    'free: Canvas',
    'stream: Stream',
    'matrix: Grid',
    'shelf: Shelf',
    'map: Map',
    'timeline: Timeline',
  ]);
});

it('offers the classic timeline only to boards that already use it', () => {
  expect(titles('grid', true).slice(4)).toEqual([
    'shelf: Wall with sections (Shelf)',
    'map: Map',
    'timeline_v2: Timeline (New)',
  ]);
  expect(titles('timeline', true).at(-1)).toBe('timeline: Timeline (Classic)');
});
