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

/** A stretch of text that looks the same throughout. */
export type TextRun = {
  text: string;
  textStyles: readonly TextMark[];
  hyperlink?: string;
  /** The person it stands for, with the HTML that says so. */
  mention?: Mention & { original: string };
};

type Node = ReturnType<typeof parseDocument>['children'][number];
type Element = Extract<Node, { attribs: unknown }>;
type Look = Omit<TextRun, 'text'>;

const marks: Record<string, TextMark> = {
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

/** The blanks and line breaks that only set out the HTML itself. */
const isBetweenBlocks = ({ parent, prev, next }: Node) =>
  isOneOf(lists, parent) || isOneOf(blocks, prev) || isOneOf(blocks, next);

/**
 * Reads the HTML of a post or comment as one line of runs, with line breaks where its paragraphs, lists and
 * quotes begin: so it can be cut after some lines like any other text. All other tags only give their text.
 */
export function readRichText(html: string): TextRun[] {
  const runs: TextRun[] = [];
  // Whether the next text begins a line.
  let isBreakDue = false;
  // Whether the line holds text already. A list's bullet does not count: the item's paragraph joins it.
  let isLineTaken = false;

  function add(text: string, look: Look = { textStyles: [] }) {
    if (isBreakDue) runs.push({ text: '\n', textStyles: [] });
    isBreakDue = false;
    isLineTaken = !text.endsWith('\n');
    runs.push({ ...look, text });
  }

  function readBlock(element: Element, look: Look) {
    isBreakDue ||= isLineTaken;
    readChildren(element, look);
    isBreakDue ||= isLineTaken;
  }

  function readList(list: Element, look: Look) {
    const items = list.children.filter((child) => isOneOf(['li'], child)) as Element[];
    for (const [index, item] of items.entries()) {
      isBreakDue ||= runs.length > 0 && !runs.at(-1)!.text.endsWith('\n');
      add(list.name === 'ol' ? `${index + 1}. ` : '• ');
      isLineTaken = false;
      readBlock(item, look);
    }
  }

  function readElement(element: Element, outerLook: Look) {
    const { name, attribs } = element;
    const mention = readMention(element, html);
    if (mention) return add(mention.mentioneeDisplayName, { ...outerLook, mention });
    if (name === 'br') return add('\n');

    const mark = headings.includes(name) ? 'bold' : marks[name];
    const look = {
      ...outerLook,
      textStyles: mark ? [...outerLook.textStyles, mark] : outerLook.textStyles,
      hyperlink: (name === 'a' && attribs.href) || outerLook.hyperlink,
    };
    if (lists.includes(name)) readList(element, look);
    else if (blocks.includes(name)) readBlock(element, look);
    else readChildren(element, look);
  }

  function readChildren({ children }: { children: Node[] }, look: Look) {
    for (const node of children) {
      if (isElement(node)) readElement(node, look);
      else if (node.type === 'text' && (node.data.trim() || !isBetweenBlocks(node))) {
        add(node.data.replace(/\r+/g, ' '), look);
      }
    }
  }

  const positions = { withStartIndices: true, withEndIndices: true };
  readChildren(parseDocument(html, positions), { textStyles: [] });
  return runs;
}

function readMention(element: Element, html: string): TextRun['mention'] {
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

/** For an attribute in quotes as well as between tags. */
export const escaped = (text: string) =>
  text.replace(/[&<>"]/g, (character) => entities[character]!);

/** The HTML that shows exactly this text. */
export const writePlainText = (text: string) => escaped(text).replaceAll('\n', '<br>');

export function writeMention(mention: Mention): string {
  const attributes = Object.entries({
    'data-mention-type': mention.mentionType,
    'data-mentionee-id': mention.mentioneeId,
    'data-mentionee-username': mention.mentioneeUsername,
    'data-mentionee-display-name': mention.mentioneeDisplayName,
    'data-mentioner-id': mention.mentionerId,
  });
  const written = attributes.map(([name, value]) => `${name}="${escaped(value)}"`).join(' ');
  return `<span ${written}>${escaped(mention.mentioneeDisplayName)}</span>`;
}
