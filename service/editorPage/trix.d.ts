// Trix has no types of its own. These cover the parts that the editor's page uses.
declare module 'trix' {
  export type Range = [start: number, end: number];

  export type TrixDocument = {
    getAttachmentById: (id: number) => object;
    getRangeOfAttachment: (attachment: object) => Range;
    getRangeOfCommonAttributeAtPosition: (attribute: string, position: number) => Range;
    toString: () => string;
  };

  export type TrixEditor = {
    activateAttribute: (name: string, value: unknown) => void;
    deactivateAttribute: (name: string) => void;
    getDocument: () => TrixDocument;
    getSelectedDocument: () => TrixDocument;
    getSelectedRange: () => Range;
    setSelectedRange: (range: Range | number) => void;
    insertHTML: (html: string) => void;
    insertString: (text: string) => void;
    loadHTML: (html: string) => void;
    recordUndoEntry: (name: string) => void;
    composition: { getCurrentAttributes: () => Record<string, unknown> };
  };

  export class TrixEditorElement extends HTMLElement {
    /** The text as HTML. */
    readonly value: string;
    readonly editor: TrixEditor;
    readonly editorController: {
      selectionFrozen?: boolean;
      freezeSelection: () => void;
      thawSelection: () => void;
    };
  }

  const Trix: {
    config: { textAttributes: Record<string, { tagName: string; inheritable: boolean }> };
  };
  export default Trix;
}
