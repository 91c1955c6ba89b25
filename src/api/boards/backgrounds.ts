import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import { configuration } from '@/platform/configuration';
import { hasKey } from '../replies/hasKey';
import { attributesOfEach, readDataOrError, type ResponseError } from '../replies/readDataOrError';

export type WallpaperGroup =
  'pictures' | 'solid_colors' | 'gradients' | 'patterns' | 'art_illustrations';

/** A background that the user can choose, with the service's snake_case keys. */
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

// All servers and organisations use the backgrounds and themes on this host.
const hostname = { type: 'override', hostname: configuration.apiHost } as const;

export const fetchWallpapers = createRestRequestData<
  { wallpaperGroup: WallpaperGroup },
  Wallpaper[] | ResponseError
>({
  hostname,
  path: ({ wallpaperGroup }) => versionedPath(`/backgrounds/${wallpaperGroup}`),
  processResponse: readDataOrError(attributesOfEach<Wallpaper>),
});

export const isFetchMapErrorReply = (reply: MapTheme[] | ResponseError): reply is ResponseError =>
  hasKey(reply, 'detail');

export const fetchMapThemes = Object.assign(
  createRestRequestData<void, MapTheme[] | ResponseError>({
    hostname,
    path: versionedPath('/themes/map'),
    processResponse: readDataOrError(attributesOfEach<MapTheme>),
  }),
  { isFailureReply: isFetchMapErrorReply },
);
