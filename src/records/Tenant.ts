import { z } from 'zod';
import { createTransformedModel } from './createTransformedModel';
import { zEnumWithFallback } from './enumWithFallback';
import { toCamelCaseKeys } from './keyCase';

/** "native" is the main site, which belongs to no organisation. Its tenant ID is 1. */
export const TenantType = zEnumWithFallback(['business', 'school', 'native']);
export type TenantType = z.infer<typeof TenantType>;

/** An organisation with its own host name. */
export const Tenant = createTransformedModel(
  z.object({
    id: z.int(),
    name: z.string(),
    domain_name: z.string(),
    type: TenantType,
    is_lti_ready: z.boolean(),
    is_native: z.boolean(),
    assets: z.object({ home_logo: z.string() }).nullable(),
  }),
  toCamelCaseKeys,
);
export type Tenant = z.infer<typeof Tenant>;
