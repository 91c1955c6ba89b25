import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';

export const LibraryRole = zEnumWithFallback([
  'owner',
  'admin',
  'maker',
  'teacher',
  'student',
  'contributor',
  'guest',
]);
export type LibraryRole = z.infer<typeof LibraryRole>;

export const LibraryMembership = z.object({
  id: z.number(),
  libraryId: z.number(),
  userId: z.number(),
  role: LibraryRole,
  status: zEnumWithFallback(['added', 'deactivated', 'suspended', 'left']),
  updatedAt: z.string(),
  createdAt: z.string(),
  user: z
    .object({
      avatar: z.string(),
      email: z.string(),
      id: z.number(),
      name: z.string(),
      username: z.string(),
    })
    .partial(),
});
export type LibraryMembership = z.infer<typeof LibraryMembership>;
