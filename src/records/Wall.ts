import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';
import { WallViz, zUrl } from './fields';
import { createLenientParser } from './createLenientParser';
import { UserRole } from './User';
import { WallBackground, WallThumbnail } from './WallBackground';
import { WallPrivacyPolicy } from './WallPrivacyPolicy';
import { WallWishArrangement } from './WallWishArrangement';

export const WallBuilder = z.object({
  avatar: z.string().optional(),
  username: z.string().optional(),
  name: z.string().optional(),
  id: z.number(),
  short_name: z.string().optional(),
  role: UserRole.nullable(),
  display_name: z.string().optional(),
  registered: z.boolean().optional(),
});
export type WallBuilder = z.infer<typeof WallBuilder>;

export const WallReactionData = z.object({
  type: zEnumWithFallback(['grade', 'vote', 'star', 'like']),
  /** The highest possible grade. Only set for the type "grade". */
  max_value: z.number().nullish(),
});
export type WallReactionData = z.infer<typeof WallReactionData>;

/** A board. Unlike most records, it keeps the service's snake_case keys. */
export const Wall = z.object({
  id: z.number(),
  name: z.string(),
  address: z.string(),
  namespace: z.string(),
  title: z.string(),
  description: z.string(),
  background: WallBackground,
  thumbnail: WallThumbnail,
  portrait: z.string(),
  headline: z.string(),
  viz: WallViz,
  notify: z.boolean().optional(),
  public_key: z.string(),
  domain_name: z.string().nullable(),
  created_at: z.string(),
  updated_at: z.string(),
  tenant_id: z.number(),
  links: z.object({
    show: zUrl,
    app: zUrl,
    doodle: zUrl,
    permanent: zUrl,
    embed: zUrl,
    preview_embed: zUrl,
    snap: zUrl,
    peek: zUrl,
    print: zUrl,
    spreadsheet: zUrl,
    list: zUrl,
    screenshot: zUrl,
    document: zUrl,
    deeplink: zUrl,
    qr_code: zUrl,
    slideshow_qr_code: zUrl,
    bot_viewable: zUrl,
    starting_state: zUrl.optional(),
  }),
  theme_id: z.number(),
  font_id: z.int(),
  color_scheme: zEnumWithFallback(['light', 'dark']),
  public_tag_list: z.array(z.string()).optional(),
  public_tags: z.array(z.string()).optional(),
  show_author: z.boolean(),
  is_remakeable: z.boolean(),
  is_commentable: z.boolean(),
  new_wish_loc: zEnumWithFallback(['top', 'bottom']),
  reaction_data: WallReactionData.nullable(),
  is_reactable: z.boolean(),
  filter_profanity: z.boolean(),
  require_approval: z.boolean(),
  cover_wish_id: z.number().nullable(),
  is_archived: z.boolean(),
  /** In bytes. */
  upload_limit: z.number(),
  is_title_bar_transparent: z.boolean().nullable(),
  builder: WallBuilder,
  privacy_policy: WallPrivacyPolicy,
  library_id: z.number().nullable(),
  wish_arrangement: WallWishArrangement.nullable(),
  content_moderation: zEnumWithFallback(['none', 'auto', 'students_only', 'all']),
  post_size: zEnumWithFallback(['standard', 'wide']),
});
export type Wall = z.infer<typeof Wall>;

/** Drops invalid fields instead of rejecting the whole board. */
export const parseWall = createLenientParser(Wall);
