import { z } from 'zod';
import { Refusal } from '@/core/refusal';
import type { RestResponse } from '@/core/rest/createRestRequestData';
import { zEntries } from '@/records/zEntries';

/** One reason for a refusal. */
export const DashboardResponseError = z.object({
  status: z.string(),
  title: z.string(),
  detail: z.string().optional(),
});
export type DashboardResponseError = z.infer<typeof DashboardResponseError>;

/** Makes a reader of whole replies that fails with the first of a reply's errors; its detail is for people. */
export const readReplyOf =
  <Reply>(subject: string, schema: z.ZodType<Reply>) =>
  async (response: RestResponse): Promise<Reply> => {
    const reply = await response.json();
    if (reply.errors != null) {
      const [error] = z.tuple([DashboardResponseError], z.unknown()).parse(reply.errors);
      const { status, title, detail } = error;
      const report = `Error fetching ${subject}: ${status} ${title}${detail ? ` ${detail}` : ''}`;
      throw new Error(report, { cause: new Refusal(detail) });
    }
    return schema.parse(reply);
  };

/** Makes a reader of lists that fails with the service's own words. */
export function readListOf<Attributes>(attributes: z.ZodType<Attributes>) {
  const List = z.object({
    data: zEntries(attributes),
    errors: z.array(DashboardResponseError).optional(),
  });
  return async (response: RestResponse): Promise<Attributes[]> => {
    const { data, errors: [error] = [] } = List.parse(await response.json());
    if (error) throw new Refusal(error.detail ?? '');
    return data;
  };
}
