import { formatsFor } from './formats';

const titles = (...choice: Parameters<typeof formatsFor>) =>
  formatsFor(...choice).map(({ layout, title }) => `${layout}: ${title}`);

it('offers the formats by the names that the service has for them', () => {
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

it('keeps the classic timeline for the boards that have it', () => {
  expect(titles('grid', true).slice(4)).toEqual([
    'shelf: Wall with sections (Shelf)',
    'map: Map',
    'timeline_v2: Timeline (New)',
  ]);
  expect(titles('timeline', true).at(-1)).toBe('timeline: Timeline (Classic)');
});
