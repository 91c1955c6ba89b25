import sharp from 'sharp';
import { bytes, type Reply } from '../replies';

// A drawing is the same picture each time it is asked for.
const rendered = new Map<string, Promise<Buffer>>();

export function render(svg: string, type: 'png' | 'jpeg'): Promise<Buffer> {
  const key = type + svg;
  const known = rendered.get(key);
  if (known) return known;
  const picture = sharp(Buffer.from(svg)).toFormat(type).toBuffer();
  rendered.set(key, picture);
  return picture;
}

export const png = async (svg: string): Promise<Reply> =>
  bytes('image/png', await render(svg, 'png'));
export const jpeg = async (svg: string): Promise<Reply> =>
  bytes('image/jpeg', await render(svg, 'jpeg'));
