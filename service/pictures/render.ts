import sharp from 'sharp';
import { binaryReply, type Reply } from '../replies';

const rendered = new Map<string, Promise<Buffer>>();

export function render(svg: string, type: 'png' | 'jpeg'): Promise<Buffer> {
  const key = type + svg;
  const cached = rendered.get(key);
  if (cached) return cached;
  const picture = sharp(Buffer.from(svg)).toFormat(type).toBuffer();
  rendered.set(key, picture);
  return picture;
}

export const pngReply = async (svg: string): Promise<Reply> =>
  binaryReply('image/png', await render(svg, 'png'));
export const jpegReply = async (svg: string): Promise<Reply> =>
  binaryReply('image/jpeg', await render(svg, 'jpeg'));
