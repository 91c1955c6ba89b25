import { getMentionPartSuggestionKeywords } from '@/ui/mentions/mentionValue';
import { mentionToHtml } from '@/ui/text/richText';
import type { TrixEditor, TrixEditorElement } from 'trix';

/** A user selected from the app's mention suggestions. */
export type PickedUser = {
  attributes: { id: number; username: string; display_name: string };
};

const contentType = 'application/vnd.corkel.mention';

/** Wraps a mention in a Trix attachment, which the caret can't enter. */
function createMentionElement(mention: string): HTMLElement {
  const attachment = document.createElement('figure');
  attachment.dataset.trixAttachment = JSON.stringify({ contentType, content: mention });
  return attachment;
}

function replaceElements(
  html: string,
  selector: string,
  convert: (found: HTMLElement) => Node,
): string {
  const template = document.createElement('template');
  template.innerHTML = html;
  for (const found of template.content.querySelectorAll<HTMLElement>(selector)) {
    found.replaceWith(convert(found));
  }
  return template.innerHTML;
}

export const wrapMentions = (html: string) =>
  replaceElements(html, '[data-mentionee-username]', ({ outerHTML }) =>
    createMentionElement(outerHTML),
  );

/** Replaces each Trix attachment with the mention inside it, because saved posts must not contain Trix's own markup. */
export function unwrapMentions(html: string): string {
  if (!html.includes('data-trix-attachment')) return html;
  return replaceElements(html, '[data-trix-attachment]', ({ dataset }) => {
    const { content = '' } = JSON.parse(dataset.trixAttachment!);
    return document.createRange().createContextualFragment(content);
  });
}

/** Returns the name that the user is typing after an "@". Undefined if they aren't typing one. */
export function getMentionQuery(editor: TrixEditor): string | undefined {
  const [start, end] = editor.getSelectedRange();
  const text = editor.getDocument().toString();
  return getMentionPartSuggestionKeywords([], text, { start, end });
}

/** Replaces the typed "@" and name with a mention of the user. */
export function insertMention(editor: TrixEditor, { attributes }: PickedUser) {
  const name = getMentionQuery(editor);
  if (name === undefined) return;
  const [, end] = editor.getSelectedRange();
  const mention = mentionToHtml({
    mentionType: 'user',
    mentioneeId: String(attributes.id),
    mentioneeUsername: attributes.username,
    mentioneeDisplayName: attributes.display_name,
    mentionerId: '',
  });
  editor.recordUndoEntry('Mention');
  editor.setSelectedRange([end - name.length - 1, end]);
  editor.insertHTML(createMentionElement(mention).outerHTML);
  editor.insertString(' ');
}

/**
 * Puts the caret after a mention when the user taps it. Trix would select the mention instead and then ignore typed
 * text.
 */
export function addMentionPressListener(element: TrixEditorElement) {
  const listen = (type: string, handle?: (attachment: HTMLElement) => void) =>
    element.addEventListener(
      type,
      (event) => {
        const attachment = (event.target as Element).closest<HTMLElement>('[data-trix-attachment]');
        if (!attachment) return;
        event.preventDefault();
        event.stopImmediatePropagation();
        handle?.(attachment);
      },
      { capture: true },
    );
  listen('mousedown');
  listen('click', ({ dataset }) => {
    const trixDocument = element.editor.getDocument();
    const mention = trixDocument.getAttachmentById(Number(dataset.trixId));
    element.focus();
    element.editor.setSelectedRange(trixDocument.getRangeOfAttachment(mention)[1]);
  });
}
