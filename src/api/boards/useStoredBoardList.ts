import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { addFolders } from '@/core/store/appActions';
import type { BoardRecord } from '@/core/store/appState';
import { toSnakeCaseKeys } from '@/records/keyCase';
import type { WallFilter } from './dashboardWalls';
import { useDashboardWalls } from './useDashboardWalls';

/** The lists of the store that people choose a board from, by the service's names for them. */
const filters = {
  recent: 'combined_recents',
  made: 'made',
  shared: 'combined_shared',
  liked: 'liked',
} satisfies Record<string, WallFilter>;

export type StoredBoardList = keyof typeof filters;

/** Keeps one list of the store as the service has it, as far as somebody has scrolled. */
export function useStoredBoardList(name: StoredBoardList) {
  const dispatch = useDispatch();
  const { walls, ...list } = useDashboardWalls({
    type: 'user',
    filter: filters[name],
    pageSize: 50,
  });

  useEffect(() => {
    if (!walls) return;
    const boards = walls.map((wall) => toSnakeCaseKeys(wall) as BoardRecord);
    dispatch(addFolders({ folders: { [name]: boards } }));
  }, [dispatch, name, walls]);

  return list;
}
