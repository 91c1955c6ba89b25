import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { DashboardWall } from '@/records/DashboardWall';
import { toCamelCaseKeys } from '@/records/keyCase';
import { zReadable } from '@/records/zEntries';
import { accepted } from '../replies/accepted';

/** The part of a listed board by which people find it, and posts their way to it. */
export const TargetWall = DashboardWall.pick({
  id: true,
  title: true,
  updatedAt: true,
  viz: true,
  links: true,
}).extend({
  background: z.object({ url: z.string() }),
  builder: z.object({ displayName: z.string() }),
});
export type TargetWall = z.infer<typeof TargetWall>;

/** The boards on which somebody collects their work, as far as the person who asks may write there. */
export const fetchPortfolio = createRestRequestData<{ userId: number }, TargetWall[]>({
  path: '/walls',
  searchParams: ({ userId }) => ({ user_id: userId, filter: 'portfolio' }),
  processResponse: async (response) =>
    zReadable(TargetWall).parse(toCamelCaseKeys(await accepted(response.json()))),
});
