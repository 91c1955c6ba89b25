import { PixelRatio } from 'react-native';

/** What a caller asks of a remote picture. Sizes are those at which it is drawn. */
export type TransformOptions = {
  preset?: keyof typeof presets;
  width?: number;
  height?: number;
  crop?: 'fill' | 'lfill' | 'limit' | 'scale' | 'fit' | 'thumb' | '';
  /** The part of the picture that a crop keeps. */
  gravity?: 'north' | 'center' | 'auto';
  dpr?: number | string;
  /** Width divided by height. */
  ar?: number;
  align?: string;
  /** "trim", or "blur:" and a strength. */
  effect?: string;
  trim?: boolean;
  /** Known to Unsplash only: elsewhere a blur is an effect. */
  blur?: number;
  quality?: number;
  format?: string;
  /** Asks for facts about the picture in its place. */
  metadata?: boolean;
  /** Raises the width to a multiple of this step, so that similar widths share a copy; true means 60. */
  breakpoint?: true | number;
};

const presets = {
  avatar: { gravity: 'auto', crop: 'thumb' },
  icon: { gravity: 'auto', crop: 'thumb' },
  background: { gravity: 'auto', crop: 'lfill' },
  obscure: { crop: 'scale', width: 60, height: 60, dpr: 1, format: 'jpg', effect: 'blur:1000' },
  peek: { gravity: 'auto', crop: 'lfill', ar: 2, dpr: 1, format: 'jpg', width: 1200, height: 600 },
} as const satisfies Record<string, Omit<TransformOptions, 'preset'>>;

/** The pixel ratio of every copy that is asked for without one. */
export const devicePixelRatio = Math.ceil(PixelRatio.get());

/** The options with everything decided that a preset, the device or another option decides. */
export function getTransformOptions({ preset, ...own }: TransformOptions) {
  const { breakpoint, ...options }: TransformOptions = { ...(preset && presets[preset]), ...own };
  const { crop, dpr, gravity } = options;
  const keepsPart = crop === 'fill' || crop === 'lfill';

  return {
    ...options,
    ...sizeAt(breakpoint, options),
    crop: crop || 'limit',
    dpr: !Number(dpr) ? devicePixelRatio : Math.ceil(Number(dpr)),
    gravity: gravity || (keepsPart ? 'auto' : undefined),
  };
}

function sizeAt(breakpoint: TransformOptions['breakpoint'], { width, height }: TransformOptions) {
  if (!breakpoint || !width) return { width, height };
  const step = breakpoint === true ? 60 : breakpoint;
  const wider = step * Math.ceil(width / step);
  return { width: wider, height: height && Math.floor((height * wider) / width) };
}
