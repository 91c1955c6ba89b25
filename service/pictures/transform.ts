import sharp, { type FitEnum, type FormatEnum } from 'sharp';
import { binaryReply, type Reply } from '../replies';

const fits: Record<string, keyof FitEnum> = {
  thumb: 'cover',
  fill: 'cover',
  lfill: 'cover',
  limit: 'inside',
  fit: 'inside',
  scale: 'fill',
};

const types = ['jpeg', 'png', 'webp', 'gif'];

/**
 * Transforms an image according to a list of options, such as "c_thumb,dpr_2,h_64,w_64". The real image host supports
 * the same options.
 */
export async function transform(picture: Buffer, list: string, format?: string): Promise<Reply> {
  const steps = Object.fromEntries(
    list.split(',').map((step) => {
      const [key = '', ...value] = step.split('_');
      return [key, value.join('_')];
    }),
  );
  const ratio = Number(steps.dpr) || 1;
  const aspect = Number(steps.ar) || undefined;
  let [width, height] = [Number(steps.w) || undefined, Number(steps.h) || undefined];
  if (aspect && width && !height) height = width / aspect;
  if (aspect && height && !width) width = height * aspect;

  const image = sharp(picture, { animated: !format || format === 'gif' }).rotate();
  const { format: original = 'png' } = await sharp(picture).metadata();
  if (steps.e === 'trim') image.trim();
  if (width || height) {
    image.resize({
      width: width && Math.round(width * ratio),
      height: height && Math.round(height * ratio),
      fit: fits[steps.c ?? ''] ?? 'inside',
      position: steps.g === 'north' ? 'top' : 'centre',
      withoutEnlargement: steps.c === 'limit' || steps.c === 'lfill',
    });
  }
  const [, blur] = /^blur:(\d+)$/.exec(steps.e ?? '') ?? [];
  if (blur) image.blur(Math.min(60, Math.max(0.4, Number(blur) * ratio * 0.6)));

  const wanted = format === 'jpg' ? 'jpeg' : (format ?? original);
  const type = types.includes(wanted) ? wanted : 'png';
  // Don't set a quality for PNG files, because sharp would reduce their number of colours.
  const options = steps.q && type !== 'png' ? { quality: Number(steps.q) } : {};
  const result = await image.toFormat(type as keyof FormatEnum, options).toBuffer();
  return binaryReply(`image/${type}`, result);
}
