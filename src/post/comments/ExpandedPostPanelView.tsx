import {
  type ComponentProps,
  type ComponentType,
  type Dispatch,
  type ReactNode,
  type Ref,
  type SetStateAction,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { SectionList, type SectionListRenderItemInfo } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { getInertProps } from '@/platform/getInertProps';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { useScrollToEnd } from '@/ui/lists/useScrollToEnd';
import type { MentionValue } from '@/ui/mentions/mentionValue';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import type { CurrentPost, PostComment, RequestCallbacks } from '../presenter/expandedPost';
import { ExpandedPostReactionCommentBarView } from '../reactions/ExpandedPostReactionCommentBarView';
import { ExpandedPostPanelHeaderView } from '../view/ExpandedPostPanelHeaderView';
import type { MentionSuggestionProps } from './EditorMentionBar';
import { ExpandedPostCommentWithMenuView } from './ExpandedPostCommentWithMenuView';

export type ExpandedPostPanelHandle = {
  /** Scrolls to the end of the list now, and again when the next comment arrives. */
  enqueueScrollingToBottomOnNextUpdate: () => void;
};

type ReactionBarProps = ComponentProps<typeof ExpandedPostReactionCommentBarView>;

type ExpandedPostPanelViewProps = MentionSuggestionProps &
  Pick<ReactionBarProps, 'onUpdateReaction' | 'commentsEnabled'> & {
    ref?: Ref<ExpandedPostPanelHandle>;
    post: CurrentPost | null;
    /** The access token for the board's web pages. */
    token?: string | null;
    /** Only on phones: how far the sheet is expanded, from 0 to 1. */
    expansionAnim?: SharedValue<number>;
    /** Only on phones: how much of the sheet is covered by the text field and the keyboard. */
    footerHeight?: SharedValue<number>;
    SectionListComponent?: ComponentType<any>;
    getCanShowMenuForComment: (comment: PostComment) => boolean;
    onUpdateCommentBody: (id: number, body: MentionValue, callbacks: RequestCallbacks) => void;
    onDeleteComment: (comment: PostComment, callbacks: RequestCallbacks) => void;
    onPressMention: (username: string) => void;
    userHashid?: string;
    editingCommentId?: number;
    setEditingCommentId: Dispatch<SetStateAction<number | undefined>>;
  };

const noComments: PostComment[] = [];

/** The scrollable content of an expanded post: its text, reactions and comments. */
export function ExpandedPostPanelView({
  ref,
  post,
  token,
  expansionAnim,
  footerHeight,
  SectionListComponent = SectionList,
  onUpdateReaction,
  commentsEnabled,
  getCanShowMenuForComment,
  onUpdateCommentBody,
  onDeleteComment,
  ...rowProps
}: ExpandedPostPanelViewProps) {
  const insets = useSafeAreaInsets();
  const comments = post?.comments ?? noComments;
  const { list, enqueueScrollingToBottomOnNextUpdate, endProps } =
    useScrollingToNewComment(comments);
  useImperativeHandle(ref, () => ({ enqueueScrollingToBottomOnNextUpdate }));

  const scrollToRow = (index: number) =>
    // Add 1, because `scrollToLocation` counts the section's header as its first item.
    setTimeout(() => list.current?.scrollToLocation({ sectionIndex: 0, itemIndex: index + 1 }));

  // When the keyboard opens, scroll to the comment that the user is editing. Scroll again when the list's layout
  // changes, because the list may shrink only after the keyboard has opened.
  const isKeyboardUp = useKeyboard().visibility === 'shown';
  const showEditedRow = () => {
    const index = comments.findIndex(({ id }) => id === rowProps.editingCommentId);
    if (isKeyboardUp && index >= 0) scrollToRow(index);
  };
  const followKeyboard = useEffectEvent(showEditedRow);
  useEffect(() => followKeyboard(), [isKeyboardUp]);

  return (
    <SectionListComponent
      ref={list}
      sections={[{ key: 'comment', data: comments }]}
      keyExtractor={({ id }: PostComment) => `comment-${id}`}
      stickySectionHeadersEnabled
      keyboardDismissMode="none"
      keyboardShouldPersistTaps="handled"
      style={{ paddingLeft: insets.left, paddingRight: insets.right }}
      ItemSeparatorComponent={CommentSeparator}
      ListHeaderComponent={
        <ExpandedPostPanelHeaderView post={post} token={token} expansionAnim={expansionAnim} />
      }
      ListFooterComponent={<FooterSpacer height={footerHeight} />}
      renderSectionHeader={() => (
        <PinnedBar expansionAnim={expansionAnim}>
          <ExpandedPostReactionCommentBarView
            reactionData={post?.reactionData ?? null}
            onUpdateReaction={onUpdateReaction}
            commentsEnabled={commentsEnabled}
            commentCount={comments.filter(({ isDeleted }) => !isDeleted).length}
          />
        </PinnedBar>
      )}
      renderItem={({ item: comment, index }: SectionListRenderItemInfo<PostComment>) => (
        <View className="px-2 py-1">
          <ExpandedPostCommentWithMenuView
            {...rowProps}
            comment={comment}
            canShowCommentMenu={getCanShowMenuForComment(comment)}
            onBeginEditing={() => scrollToRow(index)}
            onUpdateCommentBody={(body, callbacks) =>
              onUpdateCommentBody(comment.id, body, callbacks)
            }
            onConfirmDelete={(callbacks) => onDeleteComment(comment, callbacks)}
          />
        </View>
      )}
      {...endProps}
      onLayout={() => {
        endProps.onLayout();
        showEditedRow();
      }}
      onScrollToIndexFailed={(details: object) =>
        console.warn('[ExpandedPostPanelView] Failed to scroll to index', details)
      }
    />
  );
}

/** Scrolls to the comment that the user has just sent. */
function useScrollingToNewComment(comments: PostComment[]) {
  const { list, scrollToEnd, endProps } = useScrollToEnd<PostComment>();
  const isScrollQueued = useRef(false);

  const newestId = comments.at(-1)?.id;
  const scrollToNewest = useEffectEvent(() => {
    if (isScrollQueued.current && newestId !== undefined) scrollToEnd();
    isScrollQueued.current = false;
  });
  useEffect(() => scrollToNewest(), [newestId]);

  return {
    list,
    enqueueScrollingToBottomOnNextUpdate() {
      // Scroll both now and after the next update, because the board's web page may already have reported the new
      // comment.
      scrollToEnd();
      isScrollQueued.current = true;
    },
    endProps: {
      ...endProps,
      onScrollBeginDrag() {
        isScrollQueued.current = false;
        endProps.onScrollBeginDrag();
      },
    },
  };
}

/** The line starts below the comment's text, not below the avatar. */
const CommentSeparator = () => <ItemSeparator className="ms-11" />;

type PinnedBarProps = { expansionAnim?: SharedValue<number>; children: ReactNode };

/**
 * The bar with the reactions and the number of comments. Fades in as the sheet expands, because a collapsed sheet shows
 * the same bar at its bottom.
 */
function PinnedBar({ expansionAnim, children }: PinnedBarProps) {
  const tailwind = useTailwind();
  const [isHidden, setIsHidden] = useState(false);
  useAnimatedReaction(
    () => expansionAnim !== undefined && expansionAnim.get() < 0.5,
    (isNowHidden, wasHidden) => {
      if (isNowHidden !== wasHidden) scheduleOnRN(setIsHidden, isNowHidden);
    },
  );
  const barStyle = useAnimatedStyle(() => ({ opacity: expansionAnim?.get() ?? 1 }));
  return (
    <Animated.View
      pointerEvents={isHidden ? 'none' : 'auto'}
      style={[tailwind('bg-light-ui dark:bg-dark-ui'), barStyle]}
    >
      <View {...getInertProps(isHidden)}>{children}</View>
    </Animated.View>
  );
}

function FooterSpacer({ height }: { height?: SharedValue<number> }) {
  const footerStyle = useAnimatedStyle(() => ({ height: height?.get() ?? 0 }));
  return <Animated.View style={footerStyle} />;
}
