import { useSelector } from 'react-redux';
import type { WallAccess } from '@/api/boards/access';
import { selectCurrentUser } from '@/core/store/selectors';
import type { Wall } from '@/records/Wall';
import { isBoardAdministrator } from './isBoardAdministrator';

export const useIsUserAdmin = (board: Wall, access: WallAccess | undefined): boolean =>
  isBoardAdministrator(useSelector(selectCurrentUser), board, access);
