/** How a piece of a post's body can be set. */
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

/** What is selected in the body, with the formats that hold there; a link's value is its address. */
export type BodySelection = {
  text?: string;
  attributes: Partial<Record<BodyFormat, unknown>>;
};
