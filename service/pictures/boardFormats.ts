import { getEmojiCode } from '../data/emojis';
import { findWallpaper } from '../data/wallpapers';
import { getCardLayout, type CardBounds, drawCards, svg, drawWallpaper } from './drawings';

const pictures = ['🌋', '', '🦋', '', '🪐', '🌻'].map((emoji) => emoji && getEmojiCode(emoji));

/** Places one drawing inside another. `viewBox` selects the part to show. */
const inset = (place: string, viewBox: string, content: string) =>
  `<svg ${place} viewBox="${viewBox}" preserveAspectRatio="xMidYMid meet">${content}</svg>`;

function boundsOf(cards: CardBounds[]) {
  const left = Math.min(...cards.map(([x]) => x)) - 30;
  const top = Math.min(...cards.map(([, y]) => y)) - 30;
  const right = Math.max(...cards.map(([x, , width]) => x + width)) + 30;
  const bottom = Math.max(...cards.map(([, y, , height]) => y + height)) + 30;
  return [left, top, right - left, bottom - top].join(' ');
}

/** Arranges the cards for a phone: in one column, or in two if the cards are narrow. */
function arrangeForPhone(cards: CardBounds[]): CardBounds[] {
  const isNarrow = cards.every(([, , width]) => width < 200);
  const bottoms = isNarrow ? [40, 40] : [40];
  const width = isNarrow ? 125 : 260;
  return cards.map(([, , , height]) => {
    const column = bottoms.indexOf(Math.min(...bottoms));
    const y = bottoms[column]!;
    bottoms[column] = y + height + 10;
    return [20 + column * 135, y, width, height];
  });
}

export function drawFormatPicture(format: string, kind: string): string | undefined {
  const cards = getCardLayout(format);
  const ground = (width: number, height: number) =>
    drawWallpaper(findWallpaper('Lavender hills'), width, height);
  switch (kind) {
    case 'icon':
      return svg(
        200,
        200,
        '<rect width="200" height="200" fill="#f3a6b8"/>' +
          inset('width="200" height="200"', boundsOf(cards), drawCards(cards)),
      );
    case 'thumbnail': // The app adds the background colour.
      return svg(600, 450, inset('width="600" height="450"', boundsOf(cards), drawCards(cards)));
    case 'preview':
      return svg(
        1512,
        982,
        ground(1512, 982) +
          inset('width="1512" height="982"', '0 20 600 390', drawCards(cards, pictures)),
      );
    case 'preview_mobile':
      return svg(
        900,
        1200,
        ground(900, 1200) +
          inset(
            'width="900" height="1200"',
            '0 0 300 400',
            drawCards(arrangeForPhone(cards), pictures),
          ),
      );
  }
}
