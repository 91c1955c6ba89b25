/*
 * Takes a new board to the right screen, depending on whether the user has the native surface.
 */
import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { useRootNavigation } from '@/core/navigation/service';
import type { Wall } from '@/records/Wall';
import { getWallPreviewMetadata } from '@/records/WallPreviewMetadata';

/** Returns a function that opens a newly created board without fetching it again. */
export function useOpenNewWall() {
  const navigation = useRootNavigation();
  const isNative = useHasCapability('nativeSurface');

  // The native screen gets only the id, namespace, name and preview metadata, while the other
  // screen gets the whole board object as `corkel`.
  return (board: Wall) => {
    if (isNative) {
      const { id, namespace, name } = board;
      const previewMetadata = getWallPreviewMetadata(board);
      navigation.navigate('SurfaceScreen', { id, namespace, name, previewMetadata });
    } else {
      navigation.navigate('CorkelScreen', { corkel: board });
    }
  };
}
