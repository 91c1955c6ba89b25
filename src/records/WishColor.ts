import type { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';

/** The colour of a post or section, or null if it has none. */
export const WishColor = zEnumWithFallback(['red', 'orange', 'green', 'blue', 'purple']).nullable();
export type WishColor = z.infer<typeof WishColor>;
