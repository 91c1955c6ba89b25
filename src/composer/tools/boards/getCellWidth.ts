import { Settings } from '@/core/Settings';

const gap = 16;

/** Returns the width of a column in a list of boards. */
export function getCellWidth(): number {
  const isLandscape = Settings.isLandscape();
  const isNarrow = Settings.isPhone() || Settings.isSmallTablet();
  const columns = isNarrow ? 1 : isLandscape ? 4 : 3;
  const margin = isLandscape ? 16 : 12;
  return Math.floor((Settings.width() - 2 * margin - gap * columns) / columns);
}
