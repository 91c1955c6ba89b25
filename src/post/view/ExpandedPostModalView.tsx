import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { useFormFactor } from '@/core/layout/useLayout';
import { selectCurrentUser } from '@/core/store/selectors';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { isPollAttachmentProps } from '@/records/WishContent';
import type { MentionSuggestion } from '@/surface/responses/mentionSuggestions';
import { useCommentDraft } from '@/surface/responses/commentDrafts';
import { DottedBackground } from '@/ui/DottedBackground';
import { useWithTiming } from '@/ui/motion/useWithTiming';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryText } from '@/ui/text/secondaryText';
import type { CurrentPost, ReactionTap } from '../presenter/expandedPost';
import { ExpandedPostReactionCommentBarView } from '../reactions/ExpandedPostReactionCommentBarView';
import { withAccessToken } from './frameAddress';
import { PostAttachmentFrame } from './PostAttachmentFrame';
import { PostComposer } from './PostComposer';
import { HEADER_HEIGHT, type RenderPostPanel } from './postPanel';
import { PostSheet } from './PostSheet';
import { PostSidePanel, TABLET_PANEL_WIDTH } from './PostSidePanel';
import { PostTopBar } from './PostTopBar';
import { useIsDrawn } from './useIsDrawn';

type ExpandedPostModalViewProps = Omit<
  ComponentProps<typeof PostTopBar>,
  'isPanelOpen' | 'onTogglePanel'
> & {
  userHashid?: string;
  currentPost: CurrentPost | null;
  /** The open board's access token. */
  token?: string | null;
  hasAttachment: boolean;
  commentsEnabled: boolean;
  currentUserAvatarUrl: string | null;
  renderPostPanel: RenderPostPanel;
  onUpdateReaction: (tap: ReactionTap) => void;
  onSubmitComment: ComponentProps<typeof PostComposer>['onSubmit'];
  onSendMentionQuery: (query?: string) => void;
  mentionSuggestions?: MentionSuggestion[];
  isFetchingMentionSuggestions: boolean;
  /** False while a comment is being edited in its place. */
  isCommentEditorVisible: boolean;
};

/** One post on the whole screen: its attachment, and over or beside it a panel with its text and its comments. */
export function ExpandedPostModalView({
  userHashid,
  currentPost,
  token,
  hasAttachment,
  commentsEnabled,
  currentUserAvatarUrl,
  renderPostPanel,
  onUpdateReaction,
  onSubmitComment,
  isCommentEditorVisible,
  onPressPrev,
  onPressNext,
  currentPostIndex,
  postCount,
  onPressClose,
  onPressMore,
  ...mentions
}: ExpandedPostModalViewProps) {
  const isTablet = useFormFactor() === 'tablet';
  const isPoll = isPollAttachmentProps(currentPost?.wishContent?.attachmentProps as object);
  const isBare = !hasAttachment && !isPoll;

  // A post without anything else to see opens its panel by itself.
  const [active, setActive] = useState(isBare);
  const [wasBare, setWasBare] = useState(isBare);
  if (isBare !== wasBare) {
    setWasBare(isBare);
    if (isBare) setActive(true);
  }

  // A closed panel would only keep the attachment waiting.
  const hasPanel = useIsDrawn() || active;

  const withTiming = useWithTiming();
  const tabletPanelAnim = useSharedValue(active ? 1 : 0);
  useEffect(
    () => tabletPanelAnim.set(withTiming(active ? 1 : 0)),
    [active, tabletPanelAnim, withTiming],
  );

  const userId = useSelector(selectCurrentUser)?.id;
  const draft = useCommentDraft(
    currentPost?.id,
    currentPost?.comments.filter(({ user }) => user?.id === userId),
  );
  const { isFetchingMentionSuggestions, mentionSuggestions } = mentions;
  const hasMentionBar =
    useHasCapability('mention-expanded-post') &&
    (isFetchingMentionSuggestions || mentionSuggestions !== undefined);
  // Whoever writes when comments are turned off keeps the text.
  const composer = (commentsEnabled || draft.comment !== '') && (
    <PostComposer
      {...mentions}
      userHashid={userHashid}
      userAvatarUrl={currentUserAvatarUrl}
      currentPostId={currentPost?.id}
      {...draft}
      onSubmit={onSubmitComment}
    />
  );

  return (
    <View className="flex-1">
      {isBare && (
        <View className="absolute inset-0">
          <DottedBackground />
        </View>
      )}
      <AttachmentArea tabletPanelAnim={isTablet ? tabletPanelAnim : undefined}>
        {!isBare && currentPost?.attachmentFrameUrl ? (
          <PostAttachmentFrame
            key={currentPost.attachmentFrameUrl}
            uri={withAccessToken(currentPost.attachmentFrameUrl, token)}
            isPrivate={hasAttachment}
          />
        ) : null}
        {isBare && !active && <NoAttachment />}
      </AttachmentArea>
      {hasPanel && isTablet && (
        <PostSidePanel
          tabletPanelAnim={tabletPanelAnim}
          isOpen={active}
          composer={isCommentEditorVisible && composer}
        >
          {renderPostPanel()}
        </PostSidePanel>
      )}
      <PostTopBar
        currentPostIndex={currentPostIndex}
        postCount={postCount}
        isPanelOpen={active}
        onTogglePanel={() => setActive(!active)}
        onPressClose={onPressClose}
        onPressPrev={onPressPrev}
        onPressNext={onPressNext}
        onPressMore={onPressMore}
      />
      {hasPanel && !isTablet && (
        <PostSheet
          isOpen={active}
          onClose={() => setActive(false)}
          renderPostPanel={renderPostPanel}
          hasMentionBar={hasMentionBar}
          composer={composer}
          bar={
            <ExpandedPostReactionCommentBarView
              reactionData={currentPost?.reactionData ?? null}
              onUpdateReaction={onUpdateReaction}
              commentsEnabled={commentsEnabled}
              commentCount={currentPost?.comments.length ?? 0}
            />
          }
        />
      )}
    </View>
  );
}

type AttachmentAreaProps = { tabletPanelAnim?: SharedValue<number>; children: ReactNode };

/** Grows narrower as a tablet's panel opens beside it. */
function AttachmentArea({ tabletPanelAnim, children }: AttachmentAreaProps) {
  const { top, ...insets } = useSafeAreaInsets();
  const { rtl } = useLocale();
  const style = useAnimatedStyle(() => {
    const panelWidth = (tabletPanelAnim?.get() ?? 0) * TABLET_PANEL_WIDTH;
    return {
      paddingLeft: insets.left + (rtl ? panelWidth : 0),
      paddingRight: insets.right + (rtl ? 0 : panelWidth),
    };
  });
  return (
    <Animated.View
      style={[{ flex: 1, marginTop: top + HEADER_HEIGHT, paddingBottom: insets.bottom }, style]}
    >
      {children}
    </Animated.View>
  );
}

const NoAttachment = () => (
  <View className="flex-1 items-center justify-center">
    <AppText variant="body-copy" className={secondaryText}>
      {useTranslation().__('No attachment')}
    </AppText>
  </View>
);
