// The app doesn't use this file. README.md explains why it's here.

import { createRestRequestData, type RestResponse } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import { toCamelCaseKeys } from '@/records/keyCase';

/** A web page's preview image. */
export type LinkImage = {
  url: string;
  extension: string | null;
  colors: { weight: number; color: number[] }[];
  toneValue: number;
  toneName: string;
  dominantColor: number[];
  entropy: number;
  width: number;
  height: number;
  size: number | null;
  isTransparent: boolean;
  isAnimated: boolean;
  luminanceValue: number;
  luminanceName: 'light' | 'dark';
  recommendedTextColor: string;
  createdAt: string;
  updatedAt: string;
  storageUrl?: string | null;
};

/** The service's metadata for a web page or file. */
export type LinkAttributes = {
  url: string;
  canonicalUrl: string;
  providerName: string;
  providerUrl: string;
  providerDisplayName: string;
  contentType: string;
  extension: string;
  contentCategory: string;
  contentSubcategory: string;
  readableText: string;
  entities: unknown[];
  keywords: string[];
  metadata: null;
  authors: string[];
  embedWidth: number | null;
  embedHeight: number | null;
  embedCode: string;
  title: string;
  description: string;
  language: string;
  publishedAt: string | null;
  statusCode: number;
  size: number | null;
  isSecurable: boolean;
  isSafe: boolean;
  isNsfw: boolean;
  isIllegal: boolean;
  isXframable: boolean;
  createdAt: string;
  updatedAt: string;
  ampUrl: string;
  version: number;
  id: string;
  providerImage: LinkImage | null;
  previewImage: LinkImage | null;
};

export const fetchLink = createRestRequestData<
  { url: string },
  { id: number; type: 'link'; attributes: LinkAttributes }
>({
  path: versionedPath('/links'),
  searchParams: (props) => props,
  processResponse: readLink,
});

async function readLink(response: RestResponse) {
  const { data } = toCamelCaseKeys(await response.json());
  return {
    ...data,
    id: parseInt(data.id, 10),
    attributes: {
      ...data.attributes,
      providerImage: readImage(data.attributes.providerImage),
      previewImage: readImage(data.attributes.previewImage),
    },
  };
}

const readImage = (image: LinkImage | null | undefined) =>
  image ? { ...image, entropy: Number(image.entropy) } : null;
