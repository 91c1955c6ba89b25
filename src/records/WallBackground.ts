import { z } from 'zod';
import { zEnumWithFallback } from './enumWithFallback';
import { ColorTuple, DominantColor, DominantColorText, zValidOrNull, zUrl } from './fields';

const TextColor = zValidOrNull(zEnumWithFallback(['black', 'white']));
const Dimension = z.int().catch(0);

const Effects = z
  .array(z.unknown())
  .catch([])
  .transform((effects) => effects.filter((effect) => effect === 'blur'));

/**
 * Backgrounds come from catalogues, uploads and older apps, so some lack fields. A missing or invalid field gets a
 * default instead of making the whole board unreadable.
 */
export const WallBackground = z.object({
  url: zUrl.catch(''),
  thumbnail_url: zUrl.optional().catch(undefined),
  fill: zEnumWithFallback(['cover', 'tile']),
  effect: zValidOrNull(zEnumWithFallback(['', 'blur'])),
  effects: Effects,
  is_full_page: z.boolean().nullish().catch(undefined),
  is_custom: z.boolean().catch(false),
  primary_color: zValidOrNull(ColorTuple),
  primary_color_as_rgb: zValidOrNull(z.string()),
  primary_text_color: TextColor,
  accent_color: zValidOrNull(ColorTuple),
  accent_color_as_rgb: zValidOrNull(z.string()),
  accent_text_color: TextColor,
  type: zValidOrNull(
    zEnumWithFallback(['picture', 'solid_color', 'gradient', 'pattern', 'art_illustration']),
  ),
  width: Dimension,
  height: Dimension,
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
