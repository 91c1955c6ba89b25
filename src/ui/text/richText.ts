import { parseDocument } from 'htmlparser2';

export type TextMark =
  | 'bold'
  | 'italic'
  | 'underline'
  | 'strikethrough'
  | 'highlight'
  | 'superscript'
  | 'subscript'
  | 'code';

export type Mention = {
  mentioneeId: string;
  mentioneeUsername: string;
  mentioneeDisplayName: string;
  mentionType: string;
  mentionerId: string;
};

/** A piece of text in which all characters have the same styles. */
export type TextRun = {
  text: string;
  textStyles: readonly TextMark[];
  hyperlink?: string;
  /** Set if the run is a mention. `original` is its HTML. */
  mention?: Mention & { original: string };
};

type Node = ReturnType<typeof parseDocument>['children'][number];
type Element = Extract<Node, { attribs: unknown }>;
type TextFormat = Omit<TextRun, 'text'>;

const tagMarks: Record<string, TextMark> = {
  b: 'bold',
  strong: 'bold',
  i: 'italic',
  em: 'italic',
  u: 'underline',
  ins: 'underline',
  a: 'underline',
  s: 'strikethrough',
  strike: 'strikethrough',
  del: 'strikethrough',
  mark: 'highlight',
  sup: 'superscript',
  sub: 'subscript',
  code: 'code',
  pre: 'code',
  math: 'code',
  var: 'code',
};

const lists = ['ul', 'ol'];
const headings = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6'];
const blocks = ['p', 'div', 'li', 'blockquote', 'pre', ...lists, ...headings];

const isElement = (node?: unknown): node is Element => (node as Node | null)?.type === 'tag';
const isOneOf = (names: string[], node?: unknown) => isElement(node) && names.includes(node.name);

/** Whether a text node is between block elements. Spaces and line breaks there only format the HTML source. */
const isBetweenBlocks = ({ parent, prev, next }: Node) =>
  isOneOf(lists, parent) || isOneOf(blocks, prev) || isOneOf(blocks, next);

/**
 * Parses the HTML of a post or comment into runs of text. Paragraphs, lists and quotes start on a new line. Unsupported
 * tags are dropped, but their text is kept, except in scripts and styles.
 */
export function parseRichText(html: string): TextRun[] {
  const runs: TextRun[] = [];
  let needsLineBreak = false;
  // Whether the current line has text. A bullet doesn't count, because the list item's first paragraph starts on the
  // same line.
  let lineHasText = false;

  function add(text: string, format: TextFormat = { textStyles: [] }) {
    if (needsLineBreak) runs.push({ text: '\n', textStyles: [] });
    needsLineBreak = false;
    lineHasText = !text.endsWith('\n');
    runs.push({ ...format, text });
  }

  function readBlock(element: Element, format: TextFormat) {
    needsLineBreak ||= lineHasText;
    readChildren(element, format);
    needsLineBreak ||= lineHasText;
  }

  function readList(list: Element, format: TextFormat) {
    const items = list.children.filter((child) => isOneOf(['li'], child)) as Element[];
    for (const [index, item] of items.entries()) {
      needsLineBreak ||= runs.length > 0 && !runs.at(-1)!.text.endsWith('\n');
      add(list.name === 'ol' ? `${index + 1}. ` : '• ');
      lineHasText = false;
      readBlock(item, format);
    }
  }

  function readElement(element: Element, outerFormat: TextFormat) {
    const { name, attribs } = element;
    const mention = parseMention(element, html);
    if (mention) return add(mention.mentioneeDisplayName, { ...outerFormat, mention });
    if (name === 'br') return add('\n');

    const mark = headings.includes(name) ? 'bold' : tagMarks[name];
    const format = {
      ...outerFormat,
      textStyles: mark ? [...outerFormat.textStyles, mark] : outerFormat.textStyles,
      hyperlink: (name === 'a' && attribs.href) || outerFormat.hyperlink,
    };
    if (lists.includes(name)) readList(element, format);
    else if (blocks.includes(name)) readBlock(element, format);
    else readChildren(element, format);
  }

  function readChildren({ children }: { children: Node[] }, format: TextFormat) {
    for (const node of children) {
      if (isElement(node)) readElement(node, format);
      else if (node.type === 'text' && (node.data.trim() || !isBetweenBlocks(node))) {
        add(node.data.replace(/\r+/g, ' '), format);
      }
    }
  }

  const positions = { withStartIndices: true, withEndIndices: true };
  readChildren(parseDocument(html, positions), { textStyles: [] });
  return runs;
}

function parseMention(element: Element, html: string): TextRun['mention'] {
  const { attribs, startIndex, endIndex } = element;
  const mentioneeUsername = attribs['data-mentionee-username'];
  if (mentioneeUsername === undefined) return undefined;
  return {
    mentioneeId: attribs['data-mentionee-id'] ?? '',
    mentioneeUsername,
    mentioneeDisplayName: attribs['data-mentionee-display-name'] || mentioneeUsername,
    mentionType: attribs['data-mention-type'] ?? 'user',
    mentionerId: attribs['data-mentioner-id'] ?? '',
    original: html.slice(startIndex!, endIndex! + 1),
  };
}

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** Escapes text for use in a quoted attribute or between tags. */
export const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, (character) => entities[character]!);

export const textToHtml = (text: string) => escapeHtml(text).replaceAll('\n', '<br>');

export function mentionToHtml(mention: Mention): string {
  const attributes = Object.entries({
    'data-mention-type': mention.mentionType,
    'data-mentionee-id': mention.mentioneeId,
    'data-mentionee-username': mention.mentioneeUsername,
    'data-mentionee-display-name': mention.mentioneeDisplayName,
    'data-mentioner-id': mention.mentionerId,
  });
  const attributeText = attributes
    .map(([name, value]) => `${name}="${escapeHtml(value)}"`)
    .join(' ');
  return `<span ${attributeText}>${escapeHtml(mention.mentioneeDisplayName)}</span>`;
}
