import { z } from 'zod';
import { createTransformedModel } from './createTransformedModel';
import { zEnumWithFallback } from './enumWithFallback';
import { toCamelCaseKeys } from './keyCase';
import { Tenant, TenantType } from './Tenant';

export const UserRole = zEnumWithFallback(['student', 'member', 'teacher', 'admin', 'owner']);
export type UserRole = z.infer<typeof UserRole>;

export const UserStatus = zEnumWithFallback(['active', 'pending', 'canceled']);
export type UserStatus = z.infer<typeof UserStatus>;

/** The upload limit that users see, and the one that the service enforces. */
export const UserQuota = createTransformedModel(
  z.object({
    advertized_max_upload_megabytes: z.number(),
    max_upload_megabytes: z.number(),
  }),
  toCamelCaseKeys,
);
export type UserQuota = z.infer<typeof UserQuota>;

/** The signed-in user. */
export const User = createTransformedModel(
  z.object({
    id: z.int(),
    hashid: z.string().nullable(),
    name: z.string().nullable(),
    short_name: z.string(),
    username: z.string().nullable(),
    identities: z.record(z.string(), z.string()).nullable(),
    avatar: z.string(),
    lang: z.string().nullable(),
    status: UserStatus.nullable(),
    role: UserRole.nullable(),
    email: z.string().nullable(),
    is_teacher: z.boolean().nullable(),
    bio: z.string().nullable(),
    tenant_id: Tenant.original.shape.id,
    created_at: z.string(),
    updated_at: z.string(),
    registered_at: z.string().nullable(),
    quota: UserQuota,
    tenant_type: TenantType,
    beta: z.boolean().optional(),
    has_recent_corkels: z.boolean().optional(),
    visible: z.boolean(),
  }),
  toCamelCaseKeys,
);
export type User = z.infer<typeof User>;
