/*
 * Checks the conversions between hex and rgb colour strings, and which malformed inputs throw.
 */
import { colorWithAlpha, hexToRgbString, rgbStringToHex } from './colorStrings';

// The channel 300 is capped at 255, giving `ff`, and a new alpha replaces the existing one.
it.each([
  [hexToRgbString('#abcdef'), 'rgb(171,205,239)'],
  [hexToRgbString('ABCDEF'), 'rgb(171,205,239)'],
  [colorWithAlpha('#FFFFFF', 0.32), 'rgba(255, 255, 255, 0.32)'],
  [colorWithAlpha('rgba(10, 20, 30, 0.5)', 0.2), 'rgba(10, 20, 30, 0.2)'],
  [rgbStringToHex('rgb(300, 0, 15)'), '#ff000f'],
  [rgbStringToHex('rgb(1,2,3)'), '#010203'],
])('converts a colour to %s', (text, expected) => expect(text).toBe(expected));

it.each(['#abc', '#abcdef0', 'tomato'])(
  'rejects %s, because a hex colour needs six digits',
  (text) => {
    expect(() => hexToRgbString(text)).toThrow(`Invalid hex string: ${text}`);
  },
);

// Spaces may follow a comma, but not precede one or the closing bracket.
it.each(['rgb(1 ,2,3)', 'rgb(1,2,3 )', 'rgba(1,2,3,0.5)', 'rgb(1,2)'])(
  'rejects the malformed rgb colour %s',
  (text) => expect(() => rgbStringToHex(text)).toThrow(`Invalid RGB string: ${text}`),
);
