/*
 * Checks the shipped catalogs against their rules, and checks that the rules really catch
 * mistakes. The catalog files on disk supply the language codes: they must match the index, and
 * each catalog must yield no faults. A made-up Turkish catalog is then spoiled in one place per
 * case.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { translations } from '@/i18n/catalogs';
import type { MessageCatalog } from '@/i18n/runtime';
import { catalogFaults } from './faults';
import { commonKeys, englishOf, isPlainKey, keys } from './keys';

const files = readdirSync(path.join(__dirname, '../../src/i18n/catalogs'))
  .map((file) => path.parse(file).name)
  .filter((name) => name !== 'index');

it('lists every catalog in the index', () => {
  expect(Object.keys(translations).sort()).toEqual(files.sort());
});

it.each(files)('the catalog %s follows the rules', (code) => {
  const { catalog } = jest.requireActual(`@/i18n/catalogs/${code}`);
  expect(catalogFaults(code, catalog)).toEqual([]);
  // The texts in keys.ts must stay in the same order, because translators refer to them by their position.
  expect(Object.keys(catalog)).toEqual(keys.filter((key) => key in catalog));
});

/** A Turkish catalog that follows all rules, with some texts changed. */
const aCatalog = (changes: MessageCatalog): MessageCatalog => ({
  ...Object.fromEntries(
    keys.map((key) => {
      // The prefix makes each text differ from English, because an unchanged sentence would count
      // as a fault.
      const text = `ş${englishOf(key)}`;
      return [key, isPlainKey(key) ? text : { one: text, other: text }];
    }),
  ),
  ...changes,
});

/**
 * The plural cases below use this as a counted text with the placeholder %{post_count}, so they
 * depend on its position in `commonKeys`.
 */
const counted = commonKeys.at(-2)!;

it.each<[string, MessageCatalog]>([
  ['a text that the app does not have', { 'Note:': 'Not:' }],
  ['an empty text', { Cancel: '' }],
  ['a missing placeholder', { 'Hi, %{name}': 'Selam' }],
  ['a translated placeholder', { 'Hi, %{name}': 'Selam, %{isim}' }],
  ['a placeholder with a full-width character', { 'Hi, %{name}': 'Selam, ％{name}' }],
  ['a hint that was copied by mistake', { Cancel: 'İptal\t(verb)' }],
  ['a missing space at the end', { 'Note: ': 'Not:' }],
  ['an extra line break', { Cancel: 'İptal\net' }],
  ['a sentence that is still English', { 'You are offline.': 'You are offline.' }],
  ['a counted text without plural forms', { [counted]: '%{post_count} gönderi' }],
  ['a missing plural form', { [counted]: { other: '%{post_count} gönderi' } }],
  ['a plural form without its count', { [counted]: { one: 'bir', other: '%{post_count}' } }],
])('finds %s', (_fault, changes) => {
  // Proves that the base catalog has no faults, so whatever the next line finds comes from the
  // change.
  expect(catalogFaults('tr', aCatalog({}))).toEqual([]);
  expect(catalogFaults('tr', aCatalog(changes))).not.toEqual([]);
});
