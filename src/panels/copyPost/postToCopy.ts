import { z } from 'zod';

const Metadata = z.object({
  action: z.enum(['copy_post', 'transfer_post']),
  post_id: z.coerce.number().int().positive(),
  author_id: z.number().nullish().catch(null),
});

export type PostToCopy = { isCopy: boolean; postId: number; authorId?: number | null };

/** Parses the message in which the board's web page asks the app to copy or move a post. */
export function readPostToCopy({ metadata }: Record<string, unknown>): PostToCopy | undefined {
  const { data } = Metadata.safeParse(metadata);
  return (
    data && {
      isCopy: data.action === 'copy_post',
      postId: data.post_id,
      authorId: data.author_id,
    }
  );
}
