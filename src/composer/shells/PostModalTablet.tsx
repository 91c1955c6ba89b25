import { type ReactNode, type Ref, useState } from 'react';
import { Animated } from 'react-native';
import { useAnimatedBottomInset } from '@/core/keyboard/useAnimatedBottomInset';
import { useScreenBack } from '@/core/navigation/useScreenBack';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { getInertProps } from '@/platform/getInertProps';
import { View } from '@/ui/primitives';
import { RaisedColorsProvider, useTailwind } from '@/ui/theme/TailwindContainer';
import { BodyFormattingBar } from '../content/FormattingBar';
import { resumeEditingPost } from '../store/actions';
import { usePostModalContext } from '../store/PostModalStore';
import { NotificationContainer } from './composerToasts';
import { minimizedPosts } from './minimizedPosts';
import { PostMentionBar } from './PostMentionBar';
import { PostMinimizedTab } from './PostMinimizedTab';
import { PostModalBackdrop } from './PostModalBackdrop';
import { PostModalCard } from './PostModalCard';
import type { PostModalShellHandle } from './shellHandle';
import { useEditingCommands } from './useEditingCommands';
import { usePostModalShell } from './usePostModalShell';

export type PostModalTabletProps = {
  ref?: Ref<PostModalShellHandle>;
  renderPanels: () => ReactNode;
  /** Called with the height that minimized posts cover at the bottom of the board's page, in points. */
  setBottomPadding: (padding: number) => void;
  /** The space covered by the board's own bars. */
  contentInsets?: { left?: number; right?: number; bottom?: number };
};

/** Height of the toolbar shown below the card while typing. */
const barHeight = 48;

/** The composer on tablets: a card over the board, with the minimized posts at the board's edge. */
export function PostModalTablet({
  ref,
  renderPanels,
  setBottomPadding,
  contentInsets = {},
}: PostModalTabletProps) {
  const tailwind = useTailwind();
  const shrinkWithKeyboard = useAnimatedBottomInset();
  const { dispatch, ...state } = usePostModalContext();
  const isOpen = state.editingPostCid !== null;
  const commands = useEditingCommands();
  const [tabsHeight, setTabsHeight] = useState(0);
  const { editor, AlertDialogContainer, mention } = usePostModalShell(ref, () => tabsHeight);
  const minimized = minimizedPosts(state);
  const isBarShown = isOpen && (mention.isShowingMentionBar || state.bodyFocused);

  return (
    <AlertDialogContainer>
      <PostModalBackdrop visible={isOpen} />
      <RaisedColorsProvider>
        <KeyboardAvoidingView pointerEvents="box-none" style={tailwind('absolute inset-0')}>
          <View
            className="flex-1"
            pointerEvents="box-none"
            {...getInertProps(state.displayedPanel === 'corkelPicker')}
          >
            <View
              pointerEvents="box-none"
              className="absolute inset-x-0 flex-row-natural justify-end items-end gap-x-2 px-4"
              style={{
                bottom: Math.max(contentInsets.bottom ?? 0, isBarShown ? barHeight : 0),
                marginLeft: contentInsets.left,
                marginRight: contentInsets.right,
              }}
              onLayout={({ nativeEvent: { layout } }) => {
                setTabsHeight(layout.height);
                setBottomPadding(layout.height);
              }}
            >
              {minimized.map((post) => (
                <PostMinimizedTab
                  key={post.cid}
                  post={post}
                  onPress={() => dispatch(resumeEditingPost(post.cid))}
                />
              ))}
            </View>
            {isOpen && (
              <>
                <BackButton onPress={commands.goBack} />
                <Animated.View
                  pointerEvents="box-none"
                  style={[
                    tailwind('flex-1 items-center justify-center px-4'),
                    {
                      paddingBottom: Math.max(barHeight, tabsHeight + (contentInsets.bottom ?? 0)),
                      // Without the keyboard, the toolbar is taller and would cover the card.
                      marginBottom: isBarShown ? shrinkWithKeyboard() : 0,
                    },
                  ]}
                >
                  <PostModalCard
                    editor={editor}
                    commands={commands}
                    onReceiveMentionPayload={mention.onReceiveMentionPayload}
                    isShowingMentionBar={mention.isShowingMentionBar}
                  />
                </Animated.View>
              </>
            )}
            {isBarShown && (
              <Animated.View
                style={[
                  tailwind('absolute inset-x-0 bottom-0 bg-light-ui dark:bg-dark-ui'),
                  { paddingBottom: shrinkWithKeyboard() },
                ]}
              >
                {mention.isShowingMentionBar ? (
                  <PostMentionBar mention={mention} editor={editor} />
                ) : (
                  <BodyFormattingBar />
                )}
              </Animated.View>
            )}
            <NotificationContainer />
          </View>
        </KeyboardAvoidingView>
      </RaisedColorsProvider>
      {renderPanels()}
    </AlertDialogContainer>
  );
}

/** Mount this only while a post is open, because it takes over the back button from the board. */
function BackButton({ onPress }: { onPress: () => void }) {
  useScreenBack(onPress);
  return null;
}
