import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { hasCapability } from '@/core/capabilities/hasCapability';
import { navigate } from '@/core/navigation/service';
import { openCorkel } from '@/links/openCorkel';
import { getDashboardWallPreviewMetadata } from '@/records/WallPreviewMetadata';
import type { ListedWall } from './listedWall';

/** Gives the function that opens a board of a list, once `prepare` has closed what lies over the list. */
export function useOpenWall(prepare?: (wall: ListedWall) => unknown) {
  const navigation = useNavigation();
  const isOpening = useRef(false);

  // Rows are drawn again when it changes.
  return useCallback(
    async (wall: ListedWall) => {
      // A second tap would open the board twice.
      if (isOpening.current || !navigation.isFocused()) return;
      isOpening.current = true;
      try {
        await prepare?.(wall);
        await open(wall);
      } finally {
        isOpening.current = false;
      }
    },
    [navigation, prepare],
  );
}

async function open(wall: ListedWall) {
  if (!hasCapability('nativeSurface')) return openCorkel({ corkel: wall });
  const [namespace = '', name = ''] = wall.address.split('/');
  const previewMetadata = getDashboardWallPreviewMetadata(wall);
  navigate('SurfaceScreen', { namespace, name, previewMetadata });
}
