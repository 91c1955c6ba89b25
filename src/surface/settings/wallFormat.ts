import { createHttpRequestFactory, relative } from '@/core/http/createHttpRequestFactory';
import type { WallViz } from '@/records/fields';

export type WallFormatPayload = { wallId: number; type: WallViz };

/** Changes a board's format. Doesn't check whether the service has refused the change, because `useChange` does. */
export const updateWallFormatRequest = createHttpRequestFactory(
  ({ wallId, type }: WallFormatPayload) => ({
    endpoint: relative(`/walls/${wallId}/layout`),
    method: 'PUT',
    bodyJson: { type },
    processResponse: (response): Promise<unknown> => response.json(),
  }),
);
