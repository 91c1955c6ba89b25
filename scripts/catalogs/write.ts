// Lists texts for translators, and adds their translations to the catalogs:
//   node --import tsx scripts/catalogs/write.ts 1-150              lists the English texts 1 to 150, with hints
//   node --import tsx scripts/catalogs/write.ts de german.txt      adds the translations in german.txt to the catalog
//   node --import tsx scripts/catalogs/write.ts de                 lists what is missing or wrong in the catalog
//   node --import tsx scripts/catalogs/write.ts 1-150 de nl da sv  lists texts with their translations
//   node --import tsx scripts/catalogs/write.ts _e                 generates the catalog _e. Also works for en_GB
//
// A file of translations has one line for each text, with its number and the translation, such as "21 Abbrechen". If a
// text has plural forms, write a tab before each form, such as "one=%{post_count} Beitrag".
// Write a line break inside a text as \n. Don't translate names such as Skoletube, Satchelon, Portavel and Wardensee.
//
// A new language also needs rules in rules.ts and an entry in src/i18n/catalogs/index.ts.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { format, resolveConfig } from 'prettier';
import { type MessageCatalog, pluralKey } from '@/i18n/runtime';
import { catalogFaults, entryFaults, missingTextNumbers } from './faults';
import { hints } from './hints';
import { commonKeys, pluralPhrases, englishOf, isPlainKey, keys } from './keys';
import { catalogRules } from './rules';

const fileOf = (code: string) => path.join(__dirname, `../../src/i18n/catalogs/${code}.ts`);

async function catalogOf(code: string): Promise<MessageCatalog> {
  return existsSync(fileOf(code)) ? (await import(fileOf(code))).catalog : {};
}

/**
 * Catalogs that need no translator. In `_e`, every text has underscores around it, so that untranslated texts stand
 * out. The texts of `en_GB` are the original English ones.
 */
const generatedCatalogs: Record<string, () => MessageCatalog> = {
  _e: () => ({
    ...Object.fromEntries(keys.map((key) => [key, `_${englishOf(key)}_`])),
    ...Object.fromEntries(
      pluralPhrases.map(([singular, plural]) => [
        pluralKey(singular, plural),
        { one: `_${singular}_`, other: `_${plural}_` },
      ]),
    ),
  }),
  en_GB: () =>
    Object.fromEntries(commonKeys.slice(0, catalogRules.en_GB!.size).map((key) => [key, key])),
};

function readTranslation(line: string): [key: string, entry: MessageCatalog[string]] {
  const [, number, text = ''] = /^(\d+)\s(.*)$/s.exec(line.replaceAll('\\n', '\n')) ?? [];
  const key = keys[Number(number) - 1] ?? line;
  if (isPlainKey(key)) return [key, text];
  return [key, Object.fromEntries(text.split('\t').map((form) => form.split(/=(.*)/s, 2)))];
}

/** Adds the valid translations in a file to the catalog, and prints what is wrong with the others. */
async function addTranslations(code: string, file: string) {
  const lines = readFileSync(file, 'utf8').split(/\r?\n/).filter(Boolean);
  const catalog = await catalogOf(code);
  for (const [key, entry] of lines.map(readTranslation)) {
    const faults = entryFaults(code, key, entry);
    if (faults.length === 0) catalog[key] = entry;
    else console.error(faults.join('\n'));
  }
  await writeCatalog(code, catalog);
}

async function writeCatalog(code: string, texts: MessageCatalog) {
  const catalog = Object.fromEntries(
    keys.flatMap((key) => (texts[key] === undefined ? [] : [[key, texts[key]]])),
  );
  const file = fileOf(code);
  const source = `import type { MessageCatalog } from '../runtime';

export const catalog: MessageCatalog = ${JSON.stringify(catalog)};`;
  writeFileSync(file, await format(source, { ...(await resolveConfig(file)), filepath: file }));
  const summary = `${Object.keys(catalog).length} texts in ${path.relative('', file)}`;
  console.log([summary, ...listMissing(code, catalog)].join('\n'));
}

/** Returns a line with the numbers of the missing texts. Returns none for a partial catalog, which is never complete. */
function listMissing(code: string, catalog: MessageCatalog): string[] {
  const missing = catalogRules[code]!.size ? '' : missingTextNumbers(catalog);
  return missing ? [`missing: ${missing}`] : [];
}

const inOneLine = (entry: MessageCatalog[string] = '–') =>
  typeof entry === 'string'
    ? entry.replaceAll('\n', '\\n')
    : Object.entries(entry)
        .map((form) => form.join('='))
        .join('\t');

async function listTexts(portion: string, codes: string[]) {
  const [first = 1, last = first] = portion.split('-').map(Number);
  const catalogs = await Promise.all(codes.map(catalogOf));
  keys.slice(first - 1, last).forEach((key, index) => {
    const hint = hints[key] ? `\t(${hints[key]})` : '';
    console.log(`${first + index}\t${inOneLine(key)}${hint}`);
    catalogs.forEach((catalog, place) =>
      console.log(`\t${codes[place]}\t${inOneLine(catalog[key])}`),
    );
  });
}

async function main([first = `1-${keys.length}`, ...others]: string[]) {
  if (/^\d/.test(first)) return listTexts(first, others);
  if (!(first in catalogRules)) throw new Error(`rules.ts has no rules for "${first}"`);
  if (generatedCatalogs[first]) return writeCatalog(first, generatedCatalogs[first]());
  if (others[0]) return addTranslations(first, others[0]);
  const catalog = await catalogOf(first);
  const faults = [...catalogFaults(first, catalog), ...listMissing(first, catalog)];
  console.log(faults.join('\n') || 'The catalog is complete.');
}

void main(process.argv.slice(2));
