import { Settings } from '@/core/Settings';

const gap = 16;

/** Returns the width of a board in the older lists, which divide the screen into columns. */
export function getCellWidth(): number {
  const isLandscape = Settings.isLandscape();
  const isNarrow = Settings.isPhone() || Settings.isSmallTablet();
  const columns = isNarrow ? 1 : isLandscape ? 4 : 3;
  const margin = isLandscape ? 16 : 12;
  return Math.floor((Settings.width() - 2 * margin - gap * columns) / columns);
}
