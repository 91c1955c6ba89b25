import { useChange } from '@/api/replies/useChange';
import { useSurfaceApiRequest } from '../state/useSurfaceApiRequest';
import { changeInTurn } from './changeInTurn';
import { updateWallFormatRequest, type WallFormatPayload } from './wallFormat';

export function useSurfaceWallFormat(options?: { onSettled: () => void }) {
  const send = useSurfaceApiRequest(updateWallFormatRequest);
  const { mutate: updateWallFormat } = useChange({
    ...options,
    change: (format: WallFormatPayload) => changeInTurn(format.wallId, () => send(format)),
  });
  return { updateWallFormat };
}
