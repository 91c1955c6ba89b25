import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';
import { ColorTuple, DominantColor, DominantColorText, zOrNull, zUrl } from './fields';

const TextColor = zOrNull(zEnumWithFallback(['black', 'white']));
const Side = z.int().catch(0);

const Effects = z
  .array(z.unknown())
  .catch([])
  .transform((effects) => effects.filter((effect) => effect === 'blur'));

/** Backgrounds come from catalogues, uploads and older apps: a field that one of them left out costs itself alone. */
export const WallBackground = z.object({
  url: zUrl.catch(''),
  thumbnail_url: zUrl.optional().catch(undefined),
  fill: zEnumWithFallback(['cover', 'tile']),
  effect: zOrNull(zEnumWithFallback(['', 'blur'])),
  effects: Effects,
  is_full_page: z.boolean().nullish().catch(undefined),
  is_custom: z.boolean().catch(false),
  primary_color: zOrNull(ColorTuple),
  primary_color_as_rgb: zOrNull(z.string()),
  primary_text_color: TextColor,
  accent_color: zOrNull(ColorTuple),
  accent_color_as_rgb: zOrNull(z.string()),
  accent_text_color: TextColor,
  type: zOrNull(
    zEnumWithFallback(['picture', 'solid_color', 'gradient', 'pattern', 'art_illustration']),
  ),
  width: Side,
  height: Side,
  luminance_name: zEnumWithFallback(['light', 'dark']),
  dominant_color: DominantColor,
  dominant_color_as_rgb: DominantColorText,
});
export type WallBackground = z.infer<typeof WallBackground>;

export const WallThumbnail = z.object({
  url: z.string(),
  width: z.number().nullable(),
  height: z.number().nullable(),
  dominant_color: DominantColor,
  dominant_color_as_rgb: DominantColorText,
});
export type WallThumbnail = z.infer<typeof WallThumbnail>;
