/** The text formats in a post's body. */
export type BodyFormat =
  | 'bold'
  | 'italic'
  | 'strikethrough'
  | 'hyperlink'
  | 'highlight'
  | 'quote'
  | 'math'
  | 'code'
  | 'unorderedList'
  | 'orderedList';

/** The selected text of the body and its formats. The value of a hyperlink is its URL. */
export type BodySelection = {
  text?: string;
  attributes: Partial<Record<BodyFormat, unknown>>;
};
