import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import ts from 'typescript';
import { keys } from './keys';

const source = path.join(__dirname, '../../src');

/** The only texts that no catalog contains. They are English in every language. */
const englishEverywhere = [
  'Sorry, an unknown error occurred while trying to upload...\n\n(Code 100)',
  'Sorry, an unknown error occurred while trying to upload...\n\n(Code 101)',
  'AI Image',
  'AI Image Search',
  'Oops! Something went wrong.',
  'Please try again.',
  'Insert',
  'Post subject character limit reached',
  'Post body character limit reached',
  'Failed to upload',
  'Format',
  'Choose how posts are laid out.',
  'Post size',
  'Standard',
  'Wide',
  'Moderation',
  'Rate',
  'Open menu',
  'Add a post',
  'No collaborators to mention',
];

/** Returns the keys of all texts that a file passes to `__`, `p__` or `N__` as literals. */
function keysIn(file: string): string[] {
  const code = readFileSync(path.join(source, file), 'utf8');
  const found: string[] = [];
  const visit = (node: ts.Node) => {
    ts.forEachChild(node, visit);
    if (!ts.isCallExpression(node) || !/^[pN]?__$/.test(node.expression.getText())) return;
    const texts = node.arguments.filter(ts.isStringLiteralLike).map(({ text }) => text);
    if (texts.length > 0) found.push(texts.join('|'));
  };
  if (code.includes('__(')) visit(ts.createSourceFile(file, code, ts.ScriptTarget.Latest, true));
  return found;
}

it('lists every text that the app translates', () => {
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' });
  const used = files.filter((file) => /(?<!\.test)\.tsx?$/.test(file)).flatMap(keysIn);
  expect(used).toContain('board|Name');
  // Add a new text to the end of `laterKeys` in keys.ts, and its translations with write.ts.
  expect(used.filter((key) => ![...keys, ...englishEverywhere].includes(key))).toEqual([]);
});
