import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { configuration } from '@/platform/configuration';
import { zUrl } from '@/records/fields';

const AiArt = z.object({ url: zUrl });
export type AiArt = z.infer<typeof AiArt>;

const AiArtsReply = z.object({ data: z.object({ images: z.array(AiArt) }) });

export const fetchAiArts = createRestRequestData<{ userId: number; query: string }, AiArt[]>({
  hostname: { type: 'override', hostname: configuration.mediaHost },
  path: '/api/aiart',
  searchParams: ({ userId, query }) => ({ q: query, user_id: userId }),
  processResponse: async (response) => AiArtsReply.parse(await response.json()).data.images,
});
