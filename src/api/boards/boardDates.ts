import type { GlobalFolder } from '../accounts/dashboardNavigationState';

/** The date that a list of boards shows for each board and can be sorted by. */
export type DateSortingType = 'lastPresentAt' | 'createdAt' | 'updatedAt';

export function getDateSortingTypeByFolder(folder: GlobalFolder | null): DateSortingType {
  if (folder === 'combined_recents') return 'lastPresentAt';
  return folder === 'gallery' ? 'createdAt' : 'updatedAt';
}

/**
 * Returns the date to show for a board. If the board doesn't have this date, for example because no user has opened it
 * yet, returns the current time.
 */
export const getWallDate = (
  wall: Partial<Record<DateSortingType, string | null>>,
  type: DateSortingType,
): string => wall[type] ?? new Date().toISOString();
