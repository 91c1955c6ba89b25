import { getMentionPartSuggestionKeywords } from '@/ui/mentions/mentionValue';
import { writeMention } from '@/ui/text/richText';
import type { TrixEditor, TrixEditorElement } from 'trix';

/** A picked person as the app hands them over. */
export type PickedPerson = {
  attributes: { id: number; username: string; display_name: string };
};

const contentType = 'application/vnd.corkel.mention';

/** In the editor a mention is one piece, which the caret cannot enter. */
function asPiece(mention: string): HTMLElement {
  const piece = document.createElement('figure');
  piece.dataset.trixAttachment = JSON.stringify({ contentType, content: mention });
  return piece;
}

function converted(html: string, selector: string, convert: (found: HTMLElement) => Node): string {
  const template = document.createElement('template');
  template.innerHTML = html;
  for (const found of template.content.querySelectorAll<HTMLElement>(selector)) {
    found.replaceWith(convert(found));
  }
  return template.innerHTML;
}

export const withPieces = (html: string) =>
  converted(html, '[data-mentionee-username]', ({ outerHTML }) => asPiece(outerHTML));

/** A post's text says whom it names in the same way as a comment. */
export function withoutPieces(html: string): string {
  if (!html.includes('data-trix-attachment')) return html;
  return converted(html, '[data-trix-attachment]', ({ dataset }) => {
    const { content = '' } = JSON.parse(dataset.trixAttachment!);
    return document.createRange().createContextualFragment(content);
  });
}

/** The name that is being typed at the caret, behind an "@". */
export function typedName(editor: TrixEditor): string | undefined {
  const [start, end] = editor.getSelectedRange();
  const text = editor.getDocument().toString();
  return getMentionPartSuggestionKeywords([], text, { start, end });
}

/** Puts a person in the place of the name that is being typed. */
export function insertMention(editor: TrixEditor, { attributes }: PickedPerson) {
  const name = typedName(editor);
  if (name === undefined) return;
  const [, end] = editor.getSelectedRange();
  const mention = writeMention({
    mentionType: 'user',
    mentioneeId: String(attributes.id),
    mentioneeUsername: attributes.username,
    mentioneeDisplayName: attributes.display_name,
    mentionerId: '',
  });
  editor.recordUndoEntry('Mention');
  editor.setSelectedRange([end - name.length - 1, end]);
  editor.insertHTML(asPiece(mention).outerHTML);
  editor.insertString(' ');
}

/** A press on a mention sets the caret behind it. The editor itself would select it, and take no more letters. */
export function passMentions(element: TrixEditorElement) {
  const listen = (type: string, follow?: (piece: HTMLElement) => void) =>
    element.addEventListener(
      type,
      (event) => {
        const piece = (event.target as Element).closest<HTMLElement>('[data-trix-attachment]');
        if (!piece) return;
        event.preventDefault();
        event.stopImmediatePropagation();
        follow?.(piece);
      },
      { capture: true },
    );
  listen('mousedown');
  listen('click', ({ dataset }) => {
    const written = element.editor.getDocument();
    const mention = written.getAttachmentById(Number(dataset.trixId));
    element.focus();
    element.editor.setSelectedRange(written.getRangeOfAttachment(mention)[1]);
  });
}
