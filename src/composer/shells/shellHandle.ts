import type { BodyFormat } from '../body/BodySelection';

/** What the composer asks a person, and tells them. Each ends when its window has gone, in whatever way. */
export type PostModalAlerts = {
  promptForUnsavedChanges: () => Promise<'discard' | 'keep'>;
  promptForUrl: () => Promise<{ type: 'cancel' } | { type: 'success'; text: string }>;
  /** Both sizes in megabytes. */
  showFileSizeExceededAlert: (largest: number, size: number) => Promise<void>;
  showAttachmentLoadFailedAlert: () => Promise<'retry' | 'cancel'>;
  showGenericErrorAlert: () => Promise<void>;
};

/** What the composer does with the fields in sight. */
export type ContentEditorHandle = {
  /** `true` and `false` switch a format; a link is set by its address and taken away by null. */
  setPostBodyAttribute: (attribute: BodyFormat, value: boolean | string | null) => void;
  forceCloseKeyboard: () => void;
  freezeBodySelection: () => void;
  thawBodySelection: () => void;
};

/** What the phone's and the tablet's composer offer to the root that mounts one of them. */
export type PostModalShellHandle = PostModalAlerts &
  ContentEditorHandle & {
    /** Of the board's page, in points; only a tablet's posts that lie minimized need one. */
    getBottomPadding?: () => number;
  };
