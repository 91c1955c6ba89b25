import type { GlobalFolder } from '../accounts/dashboardNavigationState';

/** The date that a list of boards shows and can be sorted by. */
export type DateSortingType = 'lastPresentAt' | 'createdAt' | 'updatedAt';

export function getDateSortingTypeByFolder(folder: GlobalFolder | null): DateSortingType {
  if (folder === 'combined_recents') return 'lastPresentAt';
  return folder === 'gallery' ? 'createdAt' : 'updatedAt';
}

/**
 * Returns the current time if the date is missing, for example because no user has opened the board yet.
 */
export const getWallDate = (
  wall: Partial<Record<DateSortingType, string | null>>,
  type: DateSortingType,
): string => wall[type] ?? new Date().toISOString();
