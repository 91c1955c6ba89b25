import { useChange } from '@/api/replies/useChange';
import { useSurfaceContext } from '../state/SurfaceContext';
import { useSurfaceApiRequest } from '../state/useSurfaceApiRequest';
import { queueBoardChange } from './queueBoardChange';
import { updateWallFormatRequest, type WallFormatPayload } from './wallFormat';

export function useSurfaceWallFormat(options?: { onSettled: () => void }) {
  const send = useSurfaceApiRequest(updateWallFormatRequest);
  const { refetchAfterChange } = useSurfaceContext();
  const { mutate: updateWallFormat } = useChange({
    change: (format: WallFormatPayload) => queueBoardChange(format.wallId, () => send(format)),
    onSettled() {
      refetchAfterChange('board');
      options?.onSettled();
    },
  });
  return { updateWallFormat };
}
