import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { Wish } from '@/records/Wish';
import { zEntries } from '@/records/zEntries';

const WishPageReply = z.object({
  data: zEntries(Wish),
  meta: z.object({ next: z.string().nullable() }),
});

type WishPage = { wishes: Wish[]; nextPageStart: string | null };

/** A board's posts, page by page. There is no further page when `nextPageStart` is null. */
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
