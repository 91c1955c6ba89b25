import { createHttpRequestFactory, relative } from '@/core/http/createHttpRequestFactory';
import type { WallViz } from '@/records/fields';

export type WallFormatPayload = { wallId: number; type: WallViz };

/**
 * Changes a board's format. Returns the response even if the service has refused the change, because `useChange` checks
 * for that.
 */
export const updateWallFormatRequest = createHttpRequestFactory(
  ({ wallId, type }: WallFormatPayload) => ({
    endpoint: relative(`/walls/${wallId}/layout`),
    method: 'PUT',
    bodyJson: { type },
    processResponse: (response): Promise<unknown> => response.json(),
  }),
);
