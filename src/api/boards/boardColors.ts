import type { Board } from './Board';

const caption = 'rgba(0,0,0,0.54)';
const inverseMutedCaption = 'rgba(255,255,255,0.5)';

const foregroundOn = (luminanceName?: string | null) =>
  luminanceName === 'light' ? caption : inverseMutedCaption;

export function extractColors({ background }: Board) {
  const luminanceName = background?.luminance_name || 'light';
  return {
    luminanceName,
    foregroundColor: foregroundOn(luminanceName),
    backgroundColor: background?.dominant_color_as_rgb || caption,
  };
}

/** The message that a board's web page sends while the user tries out another background. */
type BackgroundPreview = {
  background_attributes: {
    image_color?: string | null;
    primary_color_as_rgb?: string | null;
    image_luminance?: string | null;
  };
};

export function extractPreviewColors({ background_attributes: background }: BackgroundPreview) {
  const color = background.image_color ?? background.primary_color_as_rgb;
  return {
    previewAttributes: {
      luminanceName: background.image_luminance,
      foregroundColor: foregroundOn(background.image_luminance),
      backgroundColor: color?.replace('rgb(', 'rgba(').replace(')', ',1)') || caption,
    },
  };
}

export function getBGColor({ background }: Board, alpha = 0.75): string {
  const color = background?.dominant_color_as_rgb;
  return color ? `${color.replace('rgb', 'rgba').slice(0, -1)},${alpha})` : 'rgba(0,0,0,0)';
}

export function getFGColor(corkel: Board): 'white' | 'black' {
  if (!corkel.background) {
    console.warn('[Corkel] no background detected on:', corkel.id);
    return 'white';
  }
  return corkel.background.luminance_name === 'dark' ? 'white' : 'black';
}
