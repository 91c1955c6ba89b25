import { useChange } from '@/api/replies/useChange';
import { useSurfaceApiRequest } from '../state/useSurfaceApiRequest';
import { updateWallFormatRequest } from './wallFormat';

export function useSurfaceWallFormat() {
  const { mutate: updateWallFormat } = useChange({
    change: useSurfaceApiRequest(updateWallFormatRequest),
  });
  return { updateWallFormat };
}
