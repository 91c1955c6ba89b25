import { z } from 'zod';
import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import { createTransformedModel } from '@/records/createTransformedModel';
import { toCamelCaseKeys } from '@/records/keyCase';
import { zValidItems } from '@/records/zAttributesList';

/** A user who can be mentioned in a post or comment. */
export const MentionSuggestion = createTransformedModel(
  z.object({
    type: z.literal('user'),
    attributes: z.object({
      username: z.string(),
      hashid: z.string(),
      id: z.number(),
      display_name: z.string(),
      avatar: z.string(),
      /** Whether this user can see the board. */
      has_access: z.boolean(),
    }),
  }),
  toCamelCaseKeys,
);
export type MentionSuggestion = z.output<typeof MentionSuggestion>;
export type MentionSuggestionRaw = z.input<typeof MentionSuggestion>;

export const fetchMentionSuggestions = createRestRequestData<
  { wallId: number; wishId?: number; query: string },
  MentionSuggestion[]
>({
  path: '/api/1/mention_suggestions',
  searchParams: ({ wallId, wishId, query }) => ({ wall_id: wallId, wish_id: wishId, q: query }),
  processResponse: readSuggestions,
});

async function readSuggestions(response: RestResponse): Promise<MentionSuggestion[]> {
  const { data, errors } = await response.json();
  if (errors) throw new Error(`Error fetching Mention suggestions: ${JSON.stringify(errors)}`);
  return zValidItems(MentionSuggestion).parse(data);
}
