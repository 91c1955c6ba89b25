import { N__ } from '@/i18n/runtime';
import { getColor } from '@/ui/theme/palette';

export type CanvasColorScheme = 'light' | 'dark';

type CanvasDrawMode =
  | { type: 'defaultForeground' }
  | { type: 'customColor'; value: string }
  /** Paints in the canvas's colour. */
  | { type: 'eraser' };

export type DrawConfig = { mode: CanvasDrawMode; width: number };

const penOf = (name: string, value: string) => ({
  name,
  config: { mode: { type: 'customColor', value }, width: 3 } satisfies DrawConfig,
});

export const foregroundPen: DrawConfig = { mode: { type: 'defaultForeground' }, width: 3 };

export const eraser: DrawConfig = { mode: { type: 'eraser' }, width: 20 };

/** The pens in the order in which the pen bar shows them. Screen readers announce their names. */
export const pens: { name: string; config: DrawConfig }[] = [
  { name: N__('Plain'), config: foregroundPen },
  penOf(N__('Red'), '#FA3142'),
  penOf(N__('Blue'), '#157FFB'),
  penOf(N__('Yellow'), '#FDD230'),
  penOf(N__('Green'), '#51D727'),
  penOf(N__('Pink'), '#F17CFC'),
  penOf(N__('Purple'), '#835FF4'),
  penOf(N__('Light blue'), '#72E1FD'),
  penOf(N__('Orange'), '#FF9800'),
  penOf(N__('Brown'), '#985213'),
];

export function resolveCanvasColor(mode: CanvasDrawMode, scheme: CanvasColorScheme): string {
  switch (mode.type) {
    case 'defaultForeground':
      return getColor(scheme === 'light' ? 'dark-text' : 'light-text');
    case 'customColor':
      return mode.value;
    case 'eraser':
      return scheme === 'light' ? 'white' : 'black';
    default:
      return 'transparent';
  }
}

export const isSameCanvasDrawMode = (one: CanvasDrawMode, other: CanvasDrawMode): boolean =>
  one.type === 'customColor' && other.type === 'customColor'
    ? one.value === other.value
    : one.type === other.type;
