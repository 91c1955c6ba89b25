import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import type { User } from '../data/users';
import { toCssColor, type Rgb, type Wallpaper } from '../data/wallpapers';

const emojiFolder = path.dirname(require.resolve('@twemoji/svg/package.json'));

/** Returns the SVG of an emoji. `place` contains SVG attributes for its position and size inside another drawing. */
export function readEmojiSvg(code: string, place: string): string | undefined {
  const file = path.join(emojiFolder, `${code}.svg`);
  if (!/^[\da-f-]+$/.test(code) || !existsSync(file)) return undefined;
  return readFileSync(file, 'utf8').replace('<svg ', `<svg ${place} `);
}

export const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

const rectangle = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`;

const mix = (a: Rgb, b: Rgb, share: number) =>
  toCssColor(a.map((value, index) => Math.round(value + (b[index]! - value) * share)) as Rgb);

const white: Rgb = [255, 255, 255];

const gradient = (from: string, to: string, slope = 0) =>
  `<defs><linearGradient id="sky" x1="0" y1="0" x2="${slope}" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`;

function drawHills(width: number, height: number, far: Rgb, near: Rgb) {
  const layers = [0, 1, 2, 3].map((layer) => {
    const base = height * (0.52 + layer * 0.13);
    const points = Array.from({ length: 41 }, (_, step) => {
      const x = step / 40;
      const y = Math.sin(x * (5 + layer * 2) + layer * 2.1) + Math.sin(x * 13 + layer) * 0.35;
      return `${Math.round(x * width)},${Math.round(base - y * height * (0.09 - layer * 0.015))}`;
    });
    const fill = mix(far, near, 0.3 + layer * 0.23);
    return `<polygon points="0,${height} ${points.join(' ')} ${width},${height}" fill="${fill}"/>`;
  });
  return layers.join('');
}

const drawLandscape = (width: number, height: number, sky: Rgb, ground: Rgb) =>
  gradient(toCssColor(sky), mix(sky, white, 0.6)) +
  rectangle(0, 0, width, height, 'url(#sky)') +
  `<circle cx="${width * 0.76}" cy="${height * 0.26}" r="${height * 0.09}" fill="${mix(sky, white, 0.85)}"/>` +
  drawHills(width, height, sky, ground);

const tiles: Record<string, (color: string) => string> = {
  Dots: (color) =>
    [0, 1, 2, 3]
      .map(
        (dot) =>
          `<circle cx="${60 + (dot % 2) * 120}" cy="${dot < 2 ? 60 : 180}" r="14" fill="${color}"/>`,
      )
      .join(''),
  'Squared paper': (color) =>
    `<path d="M0 40H240M0 80H240M0 120H240M0 160H240M0 200H240M0 240H240M40 0V240M80 0V240M120 0V240M160 0V240M200 0V240M240 0V240" stroke="${color}" stroke-width="2"/>`,
  Waves: (color) =>
    `<path d="M0 40q30-30 60 0t60 0 60 0 60 0M0 120q30-30 60 0t60 0 60 0 60 0M0 200q30-30 60 0t60 0 60 0 60 0" fill="none" stroke="${color}" stroke-width="10"/>`,
  Stripes: (color) => [0, 80, 160].map((x) => rectangle(x, 0, 40, 240, color)).join(''),
  Stars: (color) =>
    `<path d="M60 30l8 22h23l-18 14 7 22-20-13-20 13 7-22-18-14h23zM180 150l6 17h17l-14 10 6 17-15-10-15 10 6-17-14-10h17z" fill="${color}"/>`,
  Corkboard: (color) =>
    Array.from(
      { length: 90 },
      (_, grain) =>
        `<circle cx="${(grain * 97) % 240}" cy="${(grain * 59) % 240}" r="${2 + (grain % 4)}" fill="${color}" opacity=".6"/>`,
    ).join(''),
};

const drawCircles = (width: number, height: number, colors: string[]) =>
  Array.from({ length: 26 }, (_, shape) => {
    const [x, y] = [(shape * 0.618) % 1, (shape * 0.7549) % 1];
    const size = height * (0.03 + (shape % 5) * 0.025);
    return `<circle cx="${x * width}" cy="${y * height}" r="${size}" fill="${colors[shape % colors.length]}" opacity=".55"/>`;
  }).join('');

export function drawWallpaper(
  { group, name, main, second }: Wallpaper,
  width: number,
  height: number,
) {
  switch (group) {
    case 'pictures':
      return drawLandscape(width, height, main, second);
    case 'gradients':
      return (
        gradient(toCssColor(main), toCssColor(second), 1) +
        rectangle(0, 0, width, height, 'url(#sky)')
      );
    case 'art_illustrations':
      return (
        rectangle(0, 0, width, height, toCssColor(main)) +
        drawCircles(width, height, [
          toCssColor(second),
          mix(main, white, 0.5),
          mix(main, second, 0.5),
        ])
      );
    case 'patterns':
      return (
        `<defs><pattern id="tile" width="240" height="240" patternUnits="userSpaceOnUse">` +
        `${rectangle(0, 0, 240, 240, toCssColor(main))}${tiles[name]?.(toCssColor(second)) ?? ''}</pattern></defs>` +
        rectangle(0, 0, width, height, 'url(#tile)')
      );
    default:
      return rectangle(0, 0, width, height, toCssColor(main));
  }
}

const skies: { sky: Rgb; ground: Rgb }[] = [
  { sky: [255, 214, 170], ground: [196, 104, 74] },
  { sky: [170, 214, 236], ground: [70, 130, 110] },
  { sky: [214, 204, 240], ground: [104, 86, 150] },
  { sky: [190, 232, 214], ground: [54, 122, 104] },
  { sky: [250, 222, 150], ground: [150, 130, 60] },
  { sky: [244, 196, 206], ground: [150, 80, 110] },
];
const skyOf = (number: number) => skies[number % skies.length]!;

const hashText = (text: string) =>
  Array.from(text).reduce((sum, character) => (sum * 31 + character.charCodeAt(0)) % 9973, 7);

/** Draws the image of a post: an emoji in a landscape. The colours depend on the emoji. */
export function drawPostImage(name: string) {
  const { sky, ground } = skyOf(hashText(name));
  const picture = readEmojiSvg(name, 'x="370" y="190" width="460" height="460"') ?? '';
  return svg(1200, 800, drawLandscape(1200, 800, sky, ground) + picture);
}

export const drawEmblem = (code: string) =>
  svg(
    400,
    400,
    rectangle(0, 0, 400, 400, toCssColor(skyOf(hashText(code)).sky)) +
      (readEmojiSvg(code, 'x="80" y="80" width="240" height="240"') ?? ''),
  );

const skins = ['#f6d3b8', '#e0ac85', '#b97a50', '#8a5535'];
const hairs = ['#2b211d', '#6b4226', '#d2a05a', '#a0492b', '#8d8b95'];
const shirts = ['#e4572e', '#2e86ab', '#7a5195', '#3a9d78', '#f2a541', '#d6336c'];

/** Draws a face for users without a picture of their own. Without `face`, the user's ID determines its features. */
export function drawAvatar({
  id,
  face = [id % 4, id % 5, id % 2 === 0],
}: Pick<User, 'id' | 'face'>) {
  const [skinTone, hairTone, isLong] = face;
  const [skin, hair, shirt] = [skins[skinTone]!, hairs[hairTone]!, shirts[id % 6]!];
  return svg(
    400,
    400,
    rectangle(0, 0, 400, 400, toCssColor(skyOf(id * 5).sky)) +
      rectangle(108, 86, 184, isLong ? 240 : 150, hair, 'rx="90"') +
      `<path d="M60 400c0-84 60-120 140-120s140 36 140 120z" fill="${shirt}"/>` +
      rectangle(172, 230, 56, 76, skin, 'rx="26"') +
      `<ellipse cx="200" cy="184" rx="72" ry="84" fill="${skin}"/>` +
      `<path d="M126 176c0-70 40-96 84-92 44 2 66 34 64 92-20-10-44-24-60-48-20 28-56 42-88 48z" fill="${hair}"/>` +
      '<circle cx="172" cy="192" r="8" fill="#2b211d"/><circle cx="228" cy="192" r="8" fill="#2b211d"/>' +
      '<path d="M172 226q28 24 56 0" fill="none" stroke="#2b211d" stroke-width="6" stroke-linecap="round"/>',
  );
}

export type CardBounds = [x: number, y: number, width: number, height: number];

const columns: CardBounds[] = [
  [30, 96, 165, 90],
  [30, 200, 165, 120],
  [217, 96, 165, 150],
  [404, 96, 165, 80],
  [404, 190, 165, 110],
];
const timelineCards: CardBounds[] = [
  [30, 90, 150, 90],
  [200, 220, 150, 90],
  [370, 90, 150, 90],
];

/** The positions of the cards in each board format, for a preview of 600 by 400 pixels. */
const arrangements: Record<string, CardBounds[]> = {
  grid: [
    [30, 60, 165, 110],
    [217, 60, 165, 170],
    [404, 60, 165, 90],
    [30, 186, 165, 170],
    [217, 246, 165, 110],
    [404, 166, 165, 190],
  ],
  sections: columns,
  shelf: columns,
  matrix: [60, 220].flatMap((y) => [30, 217, 404].map((x): CardBounds => [x, y, 165, 140])),
  stream: [
    [150, 50, 300, 90],
    [150, 156, 300, 120],
    [150, 292, 300, 90],
  ],
  timeline: timelineCards,
  timeline_v2: timelineCards,
  map: [
    [80, 90, 110, 70],
    [260, 190, 110, 70],
    [430, 110, 110, 70],
  ],
  free: [
    [50, 70, 150, 100],
    [260, 50, 170, 130],
    [140, 220, 160, 120],
    [380, 230, 150, 90],
  ],
  table: [60, 114, 168, 222, 276].map((y): CardBounds => [30, y, 540, 46]),
};

export const getCardLayout = (format: string): CardBounds[] =>
  arrangements[format] ?? arrangements.grid!;

/** Draws the cards of a board's preview. Cards without a picture contain lines of text. */
export const drawCards = (cards: CardBounds[], pictures: string[] = []) =>
  cards
    .map(([x, y, width, height], index) => {
      const picture = pictures[index];
      const size = Math.min(width, height) * 0.62;
      const [left, top] = [x + (width - size) / 2, y + (height - size) / 2];
      const place = `x="${left}" y="${top}" width="${size}" height="${size}"`;
      const lines =
        rectangle(x + 14, y + 16, width * 0.6, 10, '#4b4652', 'rx="5"') +
        (height > 60 ? rectangle(x + 14, y + 36, width * 0.75, 7, '#b8b2c0', 'rx="3"') : '');
      return (
        rectangle(x, y, width, height, '#fff', 'rx="12"') +
        ((picture && readEmojiSvg(picture, place)) || lines)
      );
    })
    .join('');

export function drawBoardInFormat(format: string, ground: string, pictures: string[]) {
  const line = format.startsWith('timeline')
    ? rectangle(0, 198, 600, 5, '#fff', 'opacity=".8"')
    : '';
  return svg(600, 400, ground + line + drawCards(getCardLayout(format), pictures));
}

const attachmentGlyphs: Record<string, string> = {
  audio: 'mic',
  video: 'videocam',
  image: 'photo',
  file: 'file',
  spreadsheet: 'excel',
  presentation: 'screen_share',
  'private-document': 'lock',
  link: 'link',
  'broken-link': 'disconnect',
};

export function drawAttachmentPlaceholder(kind: string, scheme: string): string | undefined {
  const glyph = attachmentGlyphs[kind];
  if (!glyph || !['light', 'dark'].includes(scheme)) return undefined;
  const [ground, ink] = scheme === 'light' ? ['#ececf0', '#8b8b98'] : ['#2c2c34', '#85858f'];
  const height = { audio: 1032, video: 1032, file: 556 }[kind] ?? 516;
  const outline = readFileSync(path.join(__dirname, `../../assets/glyphs/vessamit/${glyph}.svg`))
    .toString()
    .replace(
      '<svg ',
      `<svg x="426" y="${height / 2 - 90}" width="180" height="180" fill="${ink}" `,
    );
  return svg(1032, height, rectangle(0, 0, 1032, height, ground) + outline);
}
