import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { configuration } from '@/platform/configuration';
import { createTransformedModel } from '@/records/createTransformedModel';
import { zUrl } from '@/records/fields';
import { toCamelCaseKeys } from '@/records/keyCase';
import { zValidItems } from '@/records/zAttributesList';

export type TavermundSearchContentType = 'images' | 'gif' | 'audio' | 'web' | 'video';
/** Requests don't contain the filter, because there is only one. */
export type TavermundSearchFilter = 'all';

/** A width or height. Some of the searched sites send numbers as strings. */
const zLength = z.union([z.number(), z.string().pipe(z.coerce.number())]).optional();

/** A media search result: a picture, sound, video or web page. */
export const TavermundSearchResult = createTransformedModel(
  z.object({
    title: z.string(),
    url: zUrl,
    source_url: zUrl,
    description: z.string().nullish(),
    date: z.string().optional(),
    explicit: z.boolean().optional(),
    provider_name: z.string().optional(),
    view_count: z.int().nullish(),
    width: zLength,
    height: zLength,

    thumbnail_url: zUrl.optional(),
    thumbnail_width: zLength,
    thumbnail_height: zLength,
    preview_url: zUrl.nullish(),
    audio_preview_url: zUrl.nullish(),
    video_preview_url: zUrl.nullish(),

    album: z.string().optional(),
    artist: z.string().optional(),
    duration: z.string().nullish(),

    author_name: z.string().nullish(),
    author_url: zUrl.nullish(),
    author_image_url: zUrl.nullish(),
    attribution_link: zUrl.optional(),
    /** Some providers require a request to this URL when their picture is used. */
    beacon_link: zUrl.optional(),
  }),
  toCamelCaseKeys,
);
export type TavermundSearchResult = z.infer<typeof TavermundSearchResult>;

const results = zValidItems(TavermundSearchResult).default([]);

export const TavermundSearchResponseBody = createTransformedModel(
  z.object({
    data: z.object({ audio: results, images: results, videos: results, webpages: results }),
    links: z.object({ next: zUrl.nullable(), prev: zUrl.nullable(), self: zUrl }),
    meta: z.object({ count: z.int(), query: z.string(), total: z.int() }),
  }),
  ({ data: { audio, images, videos, webpages }, links }) => ({
    results: [...audio, ...images, ...videos, ...webpages],
    nextPageUrl: links.next,
  }),
);
export type TavermundSearchResponseBody = z.infer<typeof TavermundSearchResponseBody>;

export const searchTavermund = createRestRequestData<
  { contentType: TavermundSearchContentType; query: string; filter?: TavermundSearchFilter },
  TavermundSearchResponseBody
>({
  hostname: { type: 'override', hostname: configuration.mediaHost },
  path: ({ contentType }) => `/tavermund/search/${contentType}`,
  searchParams: ({ query }) => ({ q: query }),
  processResponse: async (response) => TavermundSearchResponseBody.parse(await response.json()),
});
