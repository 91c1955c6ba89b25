import type { PostModalHandle } from '@/composer/PostModal';
import type { PostAttributes } from '@/composer/store/PostModalState';

/**
 * Controls the board's composer. If a post is opened before the composer's code has loaded, it appears as soon as the
 * code is ready.
 */
export class ComposerBridge {
  private modal: PostModalHandle | null = null;
  private canWrite = true;
  /** The post to open once the composer has loaded. */
  private pendingPost?: PostAttributes;
  private nextSection?: number | null;
  private bottomInset = 0;
  private isOpen = false;
  private pendingActions: (() => void)[] = [];

  setModal = (modal: PostModalHandle | null) => {
    this.modal = modal;
    if (!modal || !this.pendingPost) return;
    modal.beginEditingPost(this.pendingPost);
    this.pendingPost = undefined;
  };

  beginEditingPost(attributes: PostAttributes) {
    const isNew = attributes.id == null;
    const post =
      isNew && this.nextSection != null
        ? { ...attributes, wall_section_id: this.nextSection }
        : attributes;
    if (isNew) this.nextSection = undefined;
    if (this.modal) this.modal.beginEditingPost(post);
    else if (this.canWrite) this.pendingPost = post;
  }

  /** Sets the section for the user's next new post. If omitted, the web page chooses the section. */
  setNextSection(sectionId?: number | null) {
    this.nextSection = sectionId;
  }

  /**
   * Drops the pending post if the user may not write. Otherwise, it would open unexpectedly when they get permission
   * later.
   */
  setCanWrite(canWrite: boolean) {
    this.canWrite = canWrite;
    if (!canWrite) this.pendingPost = undefined;
  }

  /**
   * Runs an action that opens the composer. If the user is writing another post, waits until the composer has closed.
   */
  runWhenClosed(action: () => void) {
    if (this.isOpen) this.pendingActions.push(action);
    else action();
  }
  handleOpenChange(isOpen: boolean) {
    this.isOpen = isOpen;
    if (!isOpen) this.pendingActions.splice(0).forEach((action) => action());
  }

  hasChanges = () => this.modal?.checkIfHasChanges() ?? false;
  /** If there are unsaved changes, asks the user what to do with them. Returns whether the board may close. */
  confirmLeave = async () =>
    !this.hasChanges() || (await this.modal?.confirmUnsavedChanges()) !== 'keep';

  /** Returns how much of the web page the app covers at the bottom, in points. */
  getBottomPadding = () => this.modal?.getBottomPadding() ?? this.bottomInset;
  setBottomInset(inset: number) {
    this.bottomInset = inset;
  }
}
