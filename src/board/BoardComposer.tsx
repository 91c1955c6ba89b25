import type { PostModalHandle } from '@/composer/PostModal';
import type { PostAttributes } from '@/composer/store/PostModalState';
import type { CorkelScreen } from './CorkelScreen';
import { PostModal, WishDraftContainer } from './laterPanels';

/** The composer over a board, for those who may write there. */
export class BoardComposer {
  /** Absent until its code is there. */
  handle: PostModalHandle | null = null;
  private mayWrite = true;
  /** The page may name it before the composer is there. */
  private waitingPost?: PostAttributes;

  beginEditingPost(post: PostAttributes) {
    if (this.handle) this.handle.beginEditingPost(post);
    else if (this.mayWrite) this.waitingPost = post;
  }

  /** A post that waits must not open later, when somebody gives the person the right. */
  setMayWrite(mayWrite: boolean) {
    this.mayWrite = mayWrite;
    if (!mayWrite) this.waitingPost = undefined;
  }

  setHandle = (handle: PostModalHandle | null) => {
    this.handle = handle;
    if (!handle || !this.waitingPost) return;
    handle.beginEditingPost(this.waitingPost);
    this.waitingPost = undefined;
  };
}

/** What is written in the composer goes to the page, which saves it. */
export function renderComposer(screen: CorkelScreen) {
  const { board, bridge, composer, props, state } = screen;
  const { isLandscape, isRTL } = props;
  // Whoever loses the right while writing keeps the text.
  const isInUse = state.isWriting || composer.handle?.checkIfHasChanges();
  if (!props.canIWrite && !isInUse) return null;
  return (
    <PostModal
      ref={composer.setHandle}
      corkel={board}
      setBottomPadding={bridge.sendBottomPadding}
      onSavePost={(post) => bridge.nativeDispatch('savePost', post)}
      onResumeEditingPost={bridge.resumeEditingPost}
      onEndEditingPost={() => bridge.nativeDispatch('stopEditingPost', {})}
      onUpdateVisibility={(visibility) => {
        screen.setState({ isWriting: visibility === 'visible' });
        props.onToggleNavigationSwipeGesture(visibility === 'dismissed');
      }}
      contentInsets={{
        [isRTL ? 'left' : 'right']: isLandscape ? state.sideBarWidth : 0,
        bottom: isLandscape || state.overlayColor ? 0 : state.tabBarHeight,
      }}
      renderPostDrafts={(sheet) => <WishDraftContainer {...sheet} />}
    />
  );
}
