import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';
import { ColorTuple, zUrl } from './fields';

const TextColor = zEnumWithFallback(['black', 'white']);

export const WallBackground = z.object({
  url: zUrl,
  thumbnail_url: zUrl.optional(),
  fill: zEnumWithFallback(['cover', 'tile']),
  effect: zEnumWithFallback(['', 'blur']).nullable(),
  // Saving a background without effects has left lists with an empty text in them.
  effects: z
    .array(z.enum(['blur', '']))
    .transform((effects) => effects.filter((effect) => effect !== '')),
  is_full_page: z.boolean().nullish(),
  is_custom: z.boolean(),
  primary_color: ColorTuple.nullable(),
  primary_color_as_rgb: z.string().nullable(),
  primary_text_color: TextColor.nullable(),
  accent_color: ColorTuple.nullable(),
  accent_color_as_rgb: z.string().nullable(),
  accent_text_color: TextColor.nullable(),
  type: zEnumWithFallback([
    'picture',
    'solid_color',
    'gradient',
    'pattern',
    'art_illustration',
  ]).nullable(),
  width: z.int(),
  height: z.int(),
  luminance_name: zEnumWithFallback(['light', 'dark']),
  dominant_color: ColorTuple,
  dominant_color_as_rgb: z.string(),
});
export type WallBackground = z.infer<typeof WallBackground>;

export const WallThumbnail = z.object({
  url: z.string(),
  width: z.number().nullable(),
  height: z.number().nullable(),
  dominant_color: ColorTuple,
  dominant_color_as_rgb: z.string(),
});
export type WallThumbnail = z.infer<typeof WallThumbnail>;
