/*
 * Exports a board's posts as a table. `getTableRows` turns the posts into rows of strings, and
 * `createCsv` and `createXlsx` each encode such rows as a file. Neither encoder knows about boards
 * or users, so hidden posts are left out only while the rows are built.
 */
import { strToU8, zipSync } from 'fflate';
import type { Board } from '../data/boards';
import type { Data } from '../data/data';
import type { User } from '../data/users';
import { html } from '../html';
import { toPlainText, visiblePostsOf, sectionsOf } from './posts';

/** Returns one row for each post that the user can see. The first row contains the column names. */
export function getTableRows(data: Data, board: Board, user?: User): string[][] {
  // A post without a section, or with a section id that isn't in this map, gets an empty section
  // cell.
  const sections = new Map(sectionsOf(data, board.id).map(({ id, title }) => [id, title]));
  // The order of these cells must match the column names in the first returned row.
  const rows = visiblePostsOf(data, board, user).map(({ authorId, createdAt, content }) => [
    sections.get(content.wall_section_id ?? 0) ?? '',
    content.subject,
    toPlainText(content.body),
    content.attachment ?? '',
    data.users.find(({ id }) => id === authorId)?.name ?? '',
    createdAt,
  ]);
  // A board without visible posts still gives this one row.
  return [['Section', 'Subject', 'Body', 'Attachment', 'Author', 'Created at'], ...rows];
}

/**
 * Quotes keep commas and line breaks inside their cell. Inner quotes are doubled, so 5" becomes
 * "5""".
 */
const quoted = (cell: string) => `"${cell.replaceAll('"', '""')}"`;

/** Creates a CSV file. It starts with a byte order mark so that spreadsheet programs read it as UTF-8. */
export const createCsv = (rows: string[][]) =>
  Buffer.from(`\ufeff${rows.map((row) => row.map(quoted).join(',')).join('\r\n')}\r\n`);

const schemaUrl = 'http://schemas.openxmlformats.org';
const type = 'application/vnd.openxmlformats';
/**
 * Each part made here holds a single relationship, so the fixed id `r1` can't clash. The
 * workbook's `r:id` refers to it.
 */
const relation = (kind: string, target: string) =>
  `<Relationships xmlns="${schemaUrl}/package/2006/relationships"><Relationship Id="r1" Type="${schemaUrl}/officeDocument/2006/relationships/${kind}" Target="${target}"/></Relationships>`;

/** Creates the smallest XLSX file that spreadsheet programs open: one sheet with plain text. */
export function createXlsx(rows: string[][]): Buffer {
  const cells = (row: string[]) =>
    row.map((cell) => `<c t="inlineStr"><is><t>${html`${cell}`.text}</t></is></c>`).join('');
  // Rows and cells carry no references, so their order alone sets their position. Empty cells must
  // be written too, or later ones would shift left.
  const sheet = rows.map((row) => `<row>${cells(row)}</row>`).join('');
  const main = `${schemaUrl}/spreadsheetml/2006/main`;
  // The keys are paths inside the archive. Targets are relative to the folder that contains
  // `_rels`, so `sheet.xml` means `xl/sheet.xml`. Renaming a part means changing its target and
  // content type too.
  const parts = {
    '[Content_Types].xml': `<Types xmlns="${schemaUrl}/package/2006/content-types"><Default Extension="rels" ContentType="${type}-package.relationships+xml"/><Override PartName="/xl/workbook.xml" ContentType="${type}-officedocument.spreadsheetml.sheet.main+xml"/><Override PartName="/xl/sheet.xml" ContentType="${type}-officedocument.spreadsheetml.worksheet+xml"/></Types>`,
    '_rels/.rels': relation('officeDocument', 'xl/workbook.xml'),
    'xl/workbook.xml': `<workbook xmlns="${main}" xmlns:r="${schemaUrl}/officeDocument/2006/relationships"><sheets><sheet name="Posts" sheetId="1" r:id="r1"/></sheets></workbook>`,
    'xl/_rels/workbook.xml.rels': relation('worksheet', 'sheet.xml'),
    'xl/sheet.xml': `<worksheet xmlns="${main}"><sheetData>${sheet}</sheetData></worksheet>`,
  };
  const files = Object.entries(parts).map(([name, xml]) => [
    name,
    strToU8(`<?xml version="1.0" encoding="UTF-8" standalone="yes"?>${xml}`),
  ]);
  return Buffer.from(zipSync(Object.fromEntries(files)));
}
