import sharp from 'sharp';
import { startTestService } from './startTestService.testing';

const { fetchJson, send } = startTestService();

const volcano = 'https://static.corkel.test/pictures/1f30b.jpg';

it.each([
  ['c_thumb,dpr_2,h_60,w_60', 120, 120],
  ['c_limit,dpr_1,w_300', 300, 200],
  ['c_limit,dpr_1,w_5000', 1200, 800], // c_limit never enlarges an image
  ['ar_2,c_lfill,dpr_1,w_400', 400, 200],
  ['c_scale,dpr_1,e_blur:1000,h_60,w_60', 60, 60],
])('resizes an image with the options %s to %d by %d pixels', async (steps, width, height) => {
  const query = new URLSearchParams({ t: steps, url: volcano });
  const reply = await send(`/1/image?${query}`, { host: 'img.corkel.test' });
  const picture = Buffer.from(await reply.arrayBuffer());
  expect(await sharp(picture).metadata()).toMatchObject({ width, height, format: 'jpeg' });
});

it('removes the path from the name of an uploaded file', async () => {
  const content = await sharp({ create: { width: 8, height: 4, channels: 3, background: 'red' } })
    .png()
    .toBuffer();
  const body = new FormData();
  const file = new Blob([new Uint8Array(content)], { type: 'image/png' });
  body.append('file', file, '../../evil name.png');
  const { url } = await fetchJson('/uploads', { as: 'ada', body });
  expect(url).toMatch(/\/uploads\/\w+\/evil_name\.png$/);

  const { host, pathname } = new URL(url);
  const reply = await send(pathname, { host });
  expect(Buffer.from(await reply.arrayBuffer())).toEqual(content);
  const { data } = await fetchJson(`/api/7/links?url=${encodeURIComponent(url)}`);
  expect(data.attributes).toMatchObject({
    content_category: 'photo',
    provider_name: 'corkel drive',
    preview_image: { width: 8, height: 4, colors: [{ color: [248, 8, 8] }] },
  });
});
