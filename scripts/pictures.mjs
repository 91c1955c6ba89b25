// Renders the app's pictures from the drawings in assets/drawings:
//   node scripts/pictures.mjs
import { Buffer } from 'node:buffer';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import sharp from 'sharp';

// `width` is in points, and `scales` are the pixels per point. Without `scales`, a picture is a single file.
// `background` is the background colour of a picture without transparency.
const pictures = {
  'icon.png': { drawing: 'icon', width: 1024 },
  'icon-foreground.png': { drawing: 'icon-foreground', width: 1024 },
  // Android ignores the colours of this icon and uses only its shape.
  'icon-notification.png': { drawing: 'icon-notification', width: 96 },
  'splash.png': { width: 120, scales: [1, 2, 3] },
  'images/login_mobile.png': { width: 1170 },
  'images/login.png': { width: 2048 },
  'images/share_banner.png': { width: 2048 },
  'images/anonymous.png': { width: 288 },
  'images/profile-background-light.png': { width: 1332 },
  'images/profile-background-dark.png': { width: 1332 },
  'images/offline.png': { width: 200, scales: [1, 2, 3] },
  'images/satchelon_auth_light.png': { width: 20, scales: [1, 2, 3] },
  'images/satchelon_auth_dark.png': { width: 20, scales: [1, 2, 3] },
  'images/corkel_login.png': { drawing: 'mark', width: 32, scales: [1, 2, 3] },
  'images/apple_login_light.png': { width: 24, scales: [1, 2, 3] },
  'images/apple_login_dark.png': { width: 24, scales: [1, 2, 3] },
  'images/google_login.png': { width: 24, scales: [1, 2, 3] },
  'images/microsoft_login.png': { width: 24, scales: [1, 2, 3] },
  'images/skoletube_login.png': { width: 24, scales: [1, 2, 3] },
  'images/giphy_attribution_light.png': { width: 119, scales: [1, 2, 3] },
  'images/giphy_attribution_dark.png': { width: 119, scales: [1, 2, 3] },
  'images/auth_background.jpeg': { drawing: 'login', width: 1366, background: '#fff6ea' },
  'images/drawn_turtle.jpeg': { drawing: 'drawn_turtle', width: 640, background: '#fff6ea' },
  'images/play_action.png': { width: 24, scales: [1, 2, 3] },
  'images/upgrade_bg_mobile.png': { width: 1170 },
  'images/upgrade_bg_ipad.png': { width: 2048 },
  'images/create/wall_mobile.png': { width: 56, scales: [1, 2, 3] },
  'images/create/canvas_mobile.png': { width: 56, scales: [1, 2, 3] },
  'images/create/stream_mobile.png': { width: 56, scales: [1, 2, 3] },
  'images/create/grid_mobile.png': { width: 56, scales: [1, 2, 3] },
  'images/create/shelf_mobile.png': { width: 56, scales: [1, 2, 3] },
  'images/create/map_mobile.png': { width: 56, scales: [1, 2, 3] },
  'images/create/timeline_mobile.png': { width: 56, scales: [1, 2, 3] },
  'images/cactus_mobile.png': { width: 1170 },
  'images/search_place_mobile.png': { width: 1170 },
  'images/no_comments.png': { width: 187, scales: [1, 2, 3] },
};

const read = (drawing) => readFileSync(`assets/drawings/${drawing}.svg`, 'utf8');
const cards = read('cards').replace(/<\/?svg.*?>/g, '');

for (const [file, picture] of Object.entries(pictures)) {
  const { drawing = path.basename(file, '.png'), width, scales = [1], background } = picture;
  const svg = read(drawing).replace('<!-- cards -->', cards);
  const drawnWidth = Number(svg.match(/viewBox="\S+ \S+ (\S+)/)[1]);

  for (const scale of scales) {
    const pixels = width * scale;
    const image = sharp(Buffer.from(svg), { density: (72 * pixels) / drawnWidth }).resize(pixels);
    const encoded = background
      ? image.flatten({ background }).jpeg({ quality: 85, mozjpeg: true })
      : image.png({ palette: true, compressionLevel: 9, effort: 10 });
    await encoded.toFile(`assets/${scale === 1 ? file : file.replace('.png', `@${scale}x.png`)}`);
  }
}
