import type { GlobalFolder } from '../accounts/dashboardNavigationState';

/** The date that a list shows of its boards. */
export type DateSortingType = 'lastPresentAt' | 'createdAt' | 'updatedAt';

export function getDateSortingTypeByFolder(folder: GlobalFolder | null): DateSortingType {
  if (folder === 'combined_recents') return 'lastPresentAt';
  return folder === 'gallery' ? 'createdAt' : 'updatedAt';
}

/** A board that nobody has looked at yet counts as looked at now. */
export const getWallDate = (
  wall: Partial<Record<DateSortingType, string | null>>,
  type: DateSortingType,
): string => wall[type] ?? new Date().toISOString();
