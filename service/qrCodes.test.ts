import jsQR from 'jsqr';
import sharp from 'sharp';
import { startTestService } from './startTestService.testing';

const { fetchJson, send } = startTestService();

it('encodes the URL of a board in its QR code', async () => {
  const { links } = await fetchJson('/walls/address:ada/volcanoes', { as: 'ada' });
  const { host, pathname } = new URL(links.qr_code);
  const picture = await (await send(pathname, { host })).arrayBuffer();
  const { data, info } = await sharp(Buffer.from(picture))
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  const code = jsQR(new Uint8ClampedArray(data), info.width, info.height);
  expect(code?.data).toBe(links.show);
});
