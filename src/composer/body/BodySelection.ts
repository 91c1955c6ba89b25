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

/** The selected text and its formats. The value of `hyperlink` is the link's URL. */
export type BodySelection = {
  text?: string;
  attributes: Partial<Record<BodyFormat, unknown>>;
};
