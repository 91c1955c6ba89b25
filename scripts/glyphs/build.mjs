// Builds the icon fonts and their glyph maps from the drawings in assets/glyphs:
//   node scripts/glyphs/build.mjs
// A drawing is a single filled path on a square of 1024 units, in a file with the name of the glyph. A new drawing gets
// the next free code point. The others keep their code points, which are stored in the font's selection file.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { Readable } from 'node:stream';
import { text } from 'node:stream/consumers';
import prettier from 'prettier';
import svg2ttf from 'svg2ttf';
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont';

const emSize = 1024;
// How far glyphs extend below the baseline, in font units. This centres them beside text.
const descent = 128;

for (const family of ['Glyphara', 'Vessamit']) {
  const name = family.toLowerCase();
  const drawings = readDrawings(`assets/glyphs/${name}`);
  const selectionFile = `assets/glyphs/${name}.json`;
  const selection = selectionOf(family, drawings, readEntries(selectionFile));

  await writeJson(selectionFile, selection);
  await writeJson(`src/ui/icons/${name}.json`, glyphMap(selection));
  writeFileSync(`assets/fonts/${family}.ttf`, await fontOf(family, selection));
  console.log(`${family}: ${selection.icons.length} glyphs`);
}

function readDrawings(folder) {
  const names = readdirSync(folder).map((file) => file.replace(/\.svg$/, ''));
  return new Map(names.map((name) => [name, pathOf(`${folder}/${name}.svg`)]));
}

function pathOf(file) {
  const paths = [...readFileSync(file, 'utf8').matchAll(/<path d="([^"]+)"/g)];
  if (paths.length !== 1) throw new Error(`${file} must contain exactly one path`);
  return paths[0][1];
}

function readEntries(file) {
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).icons : [];
}

/** Returns all names of a glyph. The first one is also the name of its drawing's file. */
function namesOf({ properties }) {
  return properties.name.split(/[\s,]+/);
}

/** Returns the font's selection file, which also opens in the IcoMoon app. */
function selectionOf(family, drawings, entries) {
  const known = entries.filter((entry) => drawings.has(namesOf(entry)[0]));
  const knownNames = new Set(known.map((entry) => namesOf(entry)[0]));
  const added = [...drawings.keys()].filter((name) => !knownNames.has(name));
  const nextCode = Math.max(0xe001, ...entries.map((entry) => entry.properties.code)) + 1;

  const newEntries = added.map((name, index) => ({
    properties: { name, code: nextCode + index, ligatures: name },
  }));
  return {
    IcoMoonType: 'selection',
    icons: [...known, ...newEntries].map((entry, index) => ({
      icon: {
        paths: [drawings.get(namesOf(entry)[0])],
        attrs: [{}],
        isMulticolor: false,
        isMulticolor2: false,
        grid: 0,
        tags: [namesOf(entry)[0]],
      },
      attrs: [{}],
      properties: { ...entry.properties, order: index + 1, id: index, prevSize: 32 },
      setIdx: 0,
      setId: 4,
      iconIdx: index,
    })),
    height: emSize,
    metadata: { name: family.toLowerCase() },
    preferences: {
      fontPref: {
        metadata: { fontFamily: family },
        metrics: { emSize, baseline: (descent / emSize) * 100 },
      },
    },
  };
}

/** Returns the code points by name, in alphabetical order. */
function glyphMap({ icons }) {
  const codes = icons.flatMap((entry) =>
    namesOf(entry).map((name) => [name, entry.properties.code]),
  );
  return Object.fromEntries(codes.sort(([a], [b]) => a.localeCompare(b, 'en')));
}

async function fontOf(family, { icons }) {
  const font = new SVGIcons2SVGFontStream({ fontName: family, fontHeight: emSize, descent });
  const drawn = text(font);
  for (const { icon, properties } of icons) {
    const path = `<path d="${icon.paths[0]}"/>`;
    const drawing = Readable.from([`<svg viewBox="0 0 ${emSize} ${emSize}">${path}</svg>`]);
    drawing.metadata = {
      name: icon.tags[0],
      unicode: [String.fromCodePoint(properties.code)],
    };
    font.write(drawing);
  }
  font.end();
  // Set a fixed time, or every build would create a different file.
  return svg2ttf(await drawn, { ts: 0, description: '', url: '' }).buffer;
}

async function writeJson(file, value) {
  const options = { ...(await prettier.resolveConfig(file)), filepath: file };
  writeFileSync(file, await prettier.format(JSON.stringify(value), options));
}
