import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { Wish } from '@/records/Wish';
import { zAttributesList } from '@/records/zAttributesList';

const WishPageReply = z.object({
  data: zAttributesList(Wish),
  meta: z.object({ next: z.string().nullable() }),
});

/** `nextPageStart` is null on the last page. */
type WishPage = { wishes: Wish[]; nextPageStart: string | null };

export const fetchWishes = createRestRequestData<
  { wallId: number; pageStart?: string | null },
  WishPage
>({
  path: '/api/7/wishes',
  searchParams: ({ wallId, pageStart }) => ({ wallId, pageStart }),
  processResponse: async (response) => {
    const { data, meta } = WishPageReply.parse(await response.json());
    return { wishes: data, nextPageStart: meta.next };
  },
});
