import type { BodyFormat } from '../body/BodySelection';

/** The composer's dialogs. Each promise resolves when the dialog closes, even without a button press. */
export type PostModalAlerts = {
  promptForUnsavedChanges: () => Promise<'discard' | 'keep'>;
  promptForUrl: () => Promise<{ type: 'cancel' } | { type: 'success'; text: string }>;
  /** Both sizes are in megabytes. */
  showFileSizeExceededAlert: (maxSize: number, fileSize: number) => Promise<void>;
  showGenericErrorAlert: () => Promise<void>;
};

export type ContentEditorHandle = {
  /** To turn a format on or off, pass true or false. To set or remove a link, pass its URL or null. */
  setPostBodyAttribute: (attribute: BodyFormat, value: boolean | string | null) => void;
  forceCloseKeyboard: () => void;
  freezeBodySelection: () => void;
  thawBodySelection: () => void;
};

/** The functions that both the phone's and the tablet's composer provide. */
export type PostModalShellHandle = PostModalAlerts &
  ContentEditorHandle & {
    /**
     * Returns the height that minimized posts cover at the bottom of the board's page, in points. Undefined on phones.
     */
    getBottomPadding?: () => number;
  };
