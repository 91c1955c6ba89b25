import { createHttpRequestFactory, relative } from '@/core/http/createHttpRequestFactory';
import type { WallViz } from '@/records/fields';

export type WallFormatPayload = { wallId: number; type: WallViz };

/** Gives a board another layout. Whatever the answer holds, it is a yes unless it is a refusal. */
export const updateWallFormatRequest = createHttpRequestFactory(
  ({ wallId, type }: WallFormatPayload) => ({
    endpoint: relative(`/walls/${wallId}/layout`),
    method: 'PUT',
    bodyJson: { type },
    processResponse: (response): Promise<unknown> => response.json(),
  }),
);
