import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import { configuration } from '@/platform/configuration';
import { hasMember } from '../replies/hasMember';
import {
  attributesOfEach,
  readUnlessRefused,
  type ResponseError,
} from '../replies/readUnlessRefused';

export type WallpaperGroup =
  'pictures' | 'solid_colors' | 'gradients' | 'patterns' | 'art_illustrations';

/** One background to choose, with the service's keys. */
export type Wallpaper = {
  id: string;
  name: string;
  category: string;
  url: string;
  thumbnail_url?: string;
  width: number;
  height: number;
  fill: 'cover' | 'tile';
  effect?: 'blur' | '' | null;
  effects: string[];
  primary_color: number[] | null;
  primary_color_as_rgb: string | null;
  primary_text_color: 'white' | 'black' | null;
  accent_color?: number[];
  accent_color_as_rgb?: string;
  accent_text_color?: 'white' | 'black';
  luminance_name?: 'light' | 'dark';
  is_custom: boolean;
  is_full_page: boolean;
  is_title_bar_transparent_by_default: boolean;
  sample: boolean;
};

/** One look for boards that are maps. */
export type MapTheme = {
  id: number;
  font_id: number;
  name: string;
  full_name: string;
  color_scheme: 'light' | 'dark';
  preview_url: string;
  background: {
    url: string;
    fill: string;
    name?: string;
    sample?: boolean;
    luminance_name?: 'light' | 'dark';
    dominant_color?: number[];
    dominant_color_as_rgb?: string;
  };
};

// Every server and organisation has the same catalogues.
const hostname = { type: 'override', hostname: configuration.apiHost } as const;

export const fetchWallpapers = createRestRequestData<
  { wallpaperGroup: WallpaperGroup },
  Wallpaper[] | ResponseError
>({
  hostname,
  path: ({ wallpaperGroup }) => versionedPath(`/backgrounds/${wallpaperGroup}`),
  processResponse: readUnlessRefused(attributesOfEach<Wallpaper>),
});

export const isFetchMapErrorReply = (reply: MapTheme[] | ResponseError): reply is ResponseError =>
  hasMember(reply, 'detail');

export const fetchMapThemes = Object.assign(
  createRestRequestData<void, MapTheme[] | ResponseError>({
    hostname,
    path: versionedPath('/themes/map'),
    processResponse: readUnlessRefused(attributesOfEach<MapTheme>),
  }),
  { isFailureReply: isFetchMapErrorReply },
);
