import { z } from 'zod';

/** A folder of bookmarked boards. */
export const Folder = z.object({ id: z.int(), name: z.string(), wallIds: z.array(z.int()) });
export type Folder = z.infer<typeof Folder>;
