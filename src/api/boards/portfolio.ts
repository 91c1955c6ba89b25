import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { DashboardWall } from '@/records/DashboardWall';
import { toCamelCaseKeys } from '@/records/keyCase';
import { zValidItems } from '@/records/zAttributesList';
import { rejectIfRefused } from '../replies/rejectIfRefused';

/** A board that the user can choose as the destination of a post. */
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

/** Fetches the boards in a user's portfolio that the signed-in user can post to. */
export const fetchPortfolio = createRestRequestData<{ userId: number }, TargetWall[]>({
  path: '/walls',
  searchParams: ({ userId }) => ({ user_id: userId, filter: 'portfolio' }),
  processResponse: async (response) =>
    zValidItems(TargetWall).parse(toCamelCaseKeys(await rejectIfRefused(response.json()))),
});
