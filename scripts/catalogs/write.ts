// Writes the catalog of one language:
//   node --import tsx scripts/catalogs/write.ts                   lists the English texts, numbered
//   node --import tsx scripts/catalogs/write.ts de german.txt     writes src/i18n/catalogs/de.ts
//   node --import tsx scripts/catalogs/write.ts _e                (and en_GB) needs no translations
// A new language also needs its row in src/i18n/catalogs/index.ts.
// A line of translations is NUMBER, tab, text; a counted text is NUMBER, then a tab and FORM=text for each form.
// A line break inside a text is written \n. Names such as Skoletube, Satchelon, Portavel and Wardensee stay.
import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { format, resolveConfig } from 'prettier';
import type { MessageCatalog } from '@/i18n/runtime';
import { countedPhrases, hints, keys, phrases } from './keys';
import { catalogFaults, catalogRules } from './rules';

const plainKeys = Object.values(phrases).flat();

const pseudoCatalog = (): MessageCatalog =>
  Object.fromEntries(
    keys.map((key, index) => {
      const [singular, plural] = countedPhrases[index - plainKeys.length] ?? [];
      return [key, singular ? { one: `_${singular}_`, other: `_${plural}_` } : `_${key}_`];
    }),
  );

const britishCatalog = (): MessageCatalog =>
  Object.fromEntries(plainKeys.slice(0, catalogRules.en_GB!.size).map((key) => [key, key]));

function readCatalog(file: string): MessageCatalog {
  const lines = readFileSync(file, 'utf8').split(/\r?\n/).filter(Boolean);
  const texts = new Map(
    lines.map((line) => {
      const [number, ...values] = line.replaceAll('\\n', '\n').split('\t');
      return [Number(number), values];
    }),
  );
  return Object.fromEntries(
    keys.flatMap((key, index) => {
      const values = texts.get(index + 1);
      if (!values) return [];
      if (index < plainKeys.length) return [[key, values.join('\t')]];
      return [[key, Object.fromEntries(values.map((value) => value.split(/=(.*)/s, 2)))]];
    }),
  );
}

function listTexts() {
  for (const [area, texts] of Object.entries({
    ...phrases,
    Counted: keys.slice(plainKeys.length),
  })) {
    console.log(`\n${area}`);
    for (const text of texts) {
      const hint = hints[text] ? `\t(${hints[text]})` : '';
      console.log(`${keys.indexOf(text) + 1}\t${text.replaceAll('\n', '\\n')}${hint}`);
    }
  }
}

async function writeCatalog(code: string, catalog: MessageCatalog) {
  const file = path.join(__dirname, `../../src/i18n/catalogs/${code}.ts`);
  const source = `import type { MessageCatalog } from '../runtime';

export const catalog: MessageCatalog = ${JSON.stringify(catalog)};`;
  writeFileSync(file, await format(source, { ...(await resolveConfig(file)), filepath: file }));
  console.log(`${Object.keys(catalog).length} texts in ${path.relative('', file)}`);
}

const made: Record<string, () => MessageCatalog> = { _e: pseudoCatalog, en_GB: britishCatalog };
const [code, file] = process.argv.slice(2);

if (!code) {
  listTexts();
} else {
  const catalog = file ? readCatalog(file) : made[code]!();
  const faults = catalogFaults(code, catalog);
  if (faults.length === 0) writeCatalog(code, catalog);
  else console.error(faults.join('\n'));
  process.exitCode = Math.min(faults.length, 1);
}
