import type { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';

export const WishColor = zEnumWithFallback(['red', 'orange', 'green', 'blue', 'purple']).nullable();
export type WishColor = z.infer<typeof WishColor>;
