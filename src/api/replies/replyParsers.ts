import { z } from 'zod';
import { Refusal } from '@/core/refusal';
import type { RestResponse } from '@/core/rest/createRestRequestData';
import { zAttributesList } from '@/records/zAttributesList';

export const DashboardResponseError = z.object({
  status: z.string(),
  title: z.string(),
  detail: z.string().optional(),
});
export type DashboardResponseError = z.infer<typeof DashboardResponseError>;

/**
 * Returns a parser for a reply. If the reply has errors, the parser throws the first one. The `cause` of the thrown
 * error contains the text for users.
 */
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

/** Returns a parser for a list. If the reply has errors, the parser throws the `detail` of the first one. */
export function readListOf<Attributes>(attributes: z.ZodType<Attributes>) {
  const List = z.object({
    data: zAttributesList(attributes),
    errors: z.array(DashboardResponseError).optional(),
  });
  return async (response: RestResponse): Promise<Attributes[]> => {
    const { data, errors: [error] = [] } = List.parse(await response.json());
    if (error) throw new Refusal(error.detail);
    return data;
  };
}
