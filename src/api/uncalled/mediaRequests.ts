// The app doesn't use this file. README.md explains why it's here.

import { createRestRequestData } from '@/core/rest/createRestRequestData';

type MediaSearch = {
  contentType: 'web' | 'image' | 'gif' | 'audio' | 'stockPhoto' | 'video' | 'youtube';
  query: string;
  filter?: string;
};

type FoundMedia = {
  links: { self: string; next: string };
  data: {
    webpages?: { description: string; title: string; url: string }[];
    images: {
      height: number;
      width: number;
      thumbnailHeight: number;
      thumbnailWidth: number;
      thumbnailUrl: string;
      title: string;
      url: string;
      attributionLink: string;
      /** Not `providerName`, because the service writes this key as one word. */
      providername: string;
      description?: string | null;
      beaconLink?: string;
    }[];
  };
  meta: { total: number; filter?: 'webpages'; provider?: string };
};

export const searchTavermund = createRestRequestData<MediaSearch, FoundMedia>({
  path: ({ contentType }) =>
    `/tavermund/search/${contentType === 'image' ? 'images' : contentType}`,
  searchParams: ({ query, filter }) => ({ q: query, filter: filter || null }),
  processResponse: 'toCamelCaseKeys',
});
