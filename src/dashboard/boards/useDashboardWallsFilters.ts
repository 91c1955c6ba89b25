import { hashKey } from '@tanstack/react-query';
import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { DashboardWallsSortingTypeEnum } from '@/api/boards/dashboardWalls';
import { useDashboardWalls } from '@/api/boards/useDashboardWalls';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { useIsBigScreen } from '../useIsBigScreen';
import { getWallsParams } from './getWallsParams';
import { useSortingOrder } from './useSortingOrder';

/** Returns the boards of the given folder, or of the open folder if none is given. */
export function useDashboardWallsFilters({ folderId }: { folderId?: DashboardFolderId } = {}) {
  const isBigScreen = useIsBigScreen();
  const { activeNamespace, activeFolder, activeGlobalFolder } = useDashboardNavigationState();
  const { initialFolderId } = useDefaultFolders();
  const { sortingOrder } = useSortingOrder();

  // Big screens always show a list. Initially, it contains all boards of the user's own account, newest first.
  const shownId = folderId ?? activeFolder?.id ?? (isBigScreen ? initialFolderId : undefined);
  const isNothingChosen = !activeNamespace && !activeFolder && !activeGlobalFolder;
  const sort =
    isBigScreen && isNothingChosen
      ? DashboardWallsSortingTypeEnum.createdAt
      : DashboardWallsSortingTypeEnum[sortingOrder];
  const list = shownId && getWallsParams(shownId, activeNamespace);

  const query = useDashboardWalls(list && { ...list, sort });

  const format = shownId?.type === 'gallery' ? shownId.value : undefined;
  const walls = format ? query.walls?.filter(({ viz }) => viz === format) : query.walls;
  return { ...query, walls, listKey: hashKey([list, sort, format]) };
}
