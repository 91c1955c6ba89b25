import type { BodyFormat } from '../body/BodySelection';

/** The composer's dialogs. Each promise resolves when the dialog closes, even without a button press. */
export type PostModalAlerts = {
  promptForUnsavedChanges: () => Promise<'discard' | 'keep'>;
  promptForUrl: () => Promise<{ type: 'cancel' } | { type: 'success'; text: string }>;
  /** Both sizes are in megabytes. */
  showFileSizeExceededAlert: (maxSize: number, fileSize: number) => Promise<void>;
  showAttachmentLoadFailedAlert: () => Promise<'retry' | 'cancel'>;
  showGenericErrorAlert: () => Promise<void>;
};

/** Commands for the editor of the open post. */
export type ContentEditorHandle = {
  /** `true` and `false` turn a format on and off. A link is set with its URL and removed with null. */
  setPostBodyAttribute: (attribute: BodyFormat, value: boolean | string | null) => void;
  forceCloseKeyboard: () => void;
  freezeBodySelection: () => void;
  thawBodySelection: () => void;
};

/** Implemented by both the phone's and the tablet's composer. */
export type PostModalShellHandle = PostModalAlerts &
  ContentEditorHandle & {
    /**
     * Returns the height that minimized posts cover at the bottom of the board's page, in points. Undefined on phones.
     */
    getBottomPadding?: () => number;
  };
