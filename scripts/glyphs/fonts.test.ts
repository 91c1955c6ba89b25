import { readFileSync } from 'node:fs';
import glyphara from '@/ui/icons/glyphara.json';
import vessamit from '@/ui/icons/vessamit.json';

it.each([
  ['Glyphara', glyphara],
  ['Vessamit', vessamit],
])('%s has a different drawing for each glyph name', (family, glyphs) => {
  const outlineOf = readFont(`assets/fonts/${family}.ttf`);
  const outlines = new Map<string, string>();

  for (const [name, code] of Object.entries(glyphs)) {
    const outline = outlineOf(code);
    expect([name, outline]).not.toEqual([name, '']);
    expect([name, outlines.get(outline)]).toEqual([name, undefined]);
    outlines.set(outline, name);
  }
});

/** Reads just enough of a TrueType file to find the outline of a code point. */
function readFont(file: string) {
  const font = readFileSync(file);
  const tables = new Map(
    Array.from({ length: font.readUInt16BE(4) }, (_, index) => {
      const record = 12 + index * 16;
      return [font.toString('latin1', record, record + 4), font.readUInt32BE(record + 8)];
    }),
  );
  const at = (table: string) => tables.get(table)!;

  const cmap = at('cmap');
  const subtables = Array.from(
    { length: font.readUInt16BE(cmap + 2) },
    (_, index) => cmap + font.readUInt32BE(cmap + 8 + index * 8),
  );
  const groups = subtables.find((subtable) => font.readUInt16BE(subtable) === 12)!;

  const hasLongOffsets = font.readInt16BE(at('head') + 50) === 1;
  const offsetOf = (glyph: number) =>
    hasLongOffsets
      ? font.readUInt32BE(at('loca') + glyph * 4)
      : font.readUInt16BE(at('loca') + glyph * 2) * 2;

  return (code: number) => {
    for (let index = 0; index < font.readUInt32BE(groups + 12); index++) {
      const group = groups + 16 + index * 12;
      const first = font.readUInt32BE(group);
      if (code < first || code > font.readUInt32BE(group + 4)) continue;
      const glyph = font.readUInt32BE(group + 8) + code - first;
      return font.toString('hex', at('glyf') + offsetOf(glyph), at('glyf') + offsetOf(glyph + 1));
    }
    return '';
  };
}
