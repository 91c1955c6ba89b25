import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { hasCapability } from '@/core/capabilities/hasCapability';
import { navigate } from '@/core/navigation/service';
import { openCorkel } from '@/links/openCorkel';
import { getDashboardWallPreviewMetadata } from '@/records/WallPreviewMetadata';
import type { ListedWall } from './listedWall';

/**
 * Returns a function that opens a listed board. It first calls `prepare` and waits for it, for example until a dialog
 * has closed.
 */
export function useOpenWall(prepare?: (wall: ListedWall) => unknown) {
  const navigation = useNavigation();
  const isOpening = useRef(false);

  return async (wall: ListedWall) => {
    // Ignore a second tap, which would open the board twice.
    if (isOpening.current || !navigation.isFocused()) return;
    isOpening.current = true;
    await open(wall, prepare).finally(() => (isOpening.current = false));
  };
}

async function open(wall: ListedWall, prepare?: (wall: ListedWall) => unknown) {
  await prepare?.(wall);
  if (!hasCapability('nativeSurface')) return openCorkel({ corkel: wall });
  const [namespace = '', name = ''] = wall.address.split('/');
  const previewMetadata = getDashboardWallPreviewMetadata(wall);
  navigate('SurfaceScreen', { id: wall.id, namespace, name, previewMetadata });
}
