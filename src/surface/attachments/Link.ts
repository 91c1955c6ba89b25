import { z } from 'zod';
import { ColorTuple, zDate } from '@/records/fields';

const zAddress = z.url();

const Color = z.object({ weight: z.number(), color: ColorTuple });

const Image = z.object({
  url: zAddress,
  extension: z.string().nullish(),
  /** The first is the picture's main colour. */
  colors: z.array(Color),
  entropy: z.coerce.number(),
  width: z.number(),
  height: z.number(),
  size: z.number().nullish(),
  storage_url: zAddress.nullish(),
  is_transparent: z.boolean().nullable(),
  is_animated: z.boolean(),
  created_at: zDate.optional(),
  updated_at: zDate.optional(),
});

/** What the service knows of an address that somebody attached. It keeps the service's keys. */
export const Link = z.object({
  url: zAddress,
  canonical_url: zAddress,
  display_url: zAddress,
  provider_name: z.string(),
  provider_url: zAddress.nullable(),
  provider_display_name: z.string(),
  provider_image: Image.nullable(),
  preview_image: Image.nullable(),
  content_type: z.string(),
  extension: z.string().nullable(),
  content_category: z.string(),
  content_subcategory: z.string(),
  readable_text: z.string(),
  entities: z.array(z.string()),
  keywords: z.array(z.string()),
  /** Depends on the kind of content: a duration in seconds, an artist. */
  metadata: z.looseObject({}).nullable(),
  authors: z.array(z.object({ name: z.string().nullable(), url: zAddress.nullish() })),
  embed_width: z.number().nullable(),
  embed_height: z.number().nullable(),
  embed_code: z.string().nullable(),
  title: z.string().nullable(),
  description: z.string().nullable(),
  language: z.string().nullable(),
  published_at: zDate.nullable(),
  status_code: z.number().nullable(),
  size: z.number().nullable(),
  is_securable: z.boolean().nullable(),
  is_safe: z.boolean().nullable(),
  is_nsfw: z.boolean().nullable(),
  is_illegal: z.boolean().nullable(),
  is_xframable: z.boolean().nullable(),
  amp_url: z.string().nullable(),
  created_at: zDate.optional(),
  updated_at: zDate.optional(),
  version: z.number().nullable(),
});
export type Link = z.infer<typeof Link>;
