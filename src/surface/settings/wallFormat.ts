import { z } from 'zod';
import { createHttpRequestFactory, relative } from '@/core/http/createHttpRequestFactory';
import { WallViz } from '@/records/fields';

const WallFormatPayload = z.object({ wallId: z.number(), type: WallViz });
export type WallFormatPayload = z.infer<typeof WallFormatPayload>;

/** Gives a board another layout. */
export const updateWallFormatRequest = createHttpRequestFactory(
  ({ wallId, type }: WallFormatPayload) => ({
    endpoint: relative(`/walls/${wallId}/layout`),
    method: 'PUT',
    bodyJson: { type },
    processResponse: WallFormatPayload,
  }),
);
