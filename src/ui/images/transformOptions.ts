import { PixelRatio } from 'react-native';

/** How to transform a remote picture. `width` and `height` are in points. */
export type TransformOptions = {
  preset?: keyof typeof presets;
  width?: number;
  height?: number;
  crop?: 'fill' | 'lfill' | 'limit' | 'scale' | 'fit' | 'thumb' | '';
  /** The part of the picture to keep when it is cropped. */
  gravity?: 'north' | 'center' | 'auto';
  dpr?: number | string;
  /** Width divided by height. */
  ar?: number;
  align?: string;
  /** "trim", or "blur:" followed by the strength. */
  effect?: string;
  trim?: boolean;
  /** Works only for pictures from Unsplash. For all others, use `effect`. */
  blur?: number;
  quality?: number;
  format?: string;
  /** Requests the metadata of the picture instead of the picture itself. */
  metadata?: boolean;
  /**
   * Rounds the width up to a multiple of this number so that requests for similar widths return the same copy of the
   * picture. True means 60.
   */
  breakpoint?: true | number;
};

const presets = {
  avatar: { gravity: 'auto', crop: 'thumb' },
  icon: { gravity: 'auto', crop: 'thumb' },
  background: { gravity: 'auto', crop: 'lfill' },
  obscure: { crop: 'scale', width: 60, height: 60, dpr: 1, format: 'jpg', effect: 'blur:1000' },
  peek: { gravity: 'auto', crop: 'lfill', ar: 2, dpr: 1, format: 'jpg', width: 1200, height: 600 },
} as const satisfies Record<string, Omit<TransformOptions, 'preset'>>;

/** The default `dpr`: the number of pixels per point. */
export const devicePixelRatio = Math.ceil(PixelRatio.get());

/** Applies the preset and fills in the defaults. */
export function getTransformOptions({ preset, ...own }: TransformOptions) {
  const { breakpoint, ...options }: TransformOptions = { ...(preset && presets[preset]), ...own };
  const { crop, dpr, gravity } = options;
  const isCropped = crop === 'fill' || crop === 'lfill';

  return {
    ...options,
    ...roundToBreakpoint(breakpoint, options),
    crop: crop || 'limit',
    dpr: !Number(dpr) ? devicePixelRatio : Math.ceil(Number(dpr)),
    gravity: gravity || (isCropped ? 'auto' : undefined),
  };
}

function roundToBreakpoint(
  breakpoint: TransformOptions['breakpoint'],
  { width, height }: TransformOptions,
) {
  if (!breakpoint || !width) return { width, height };
  const step = breakpoint === true ? 60 : breakpoint;
  const roundedWidth = step * Math.ceil(width / step);
  return { width: roundedWidth, height: height && Math.floor((height * roundedWidth) / width) };
}
