import { type ComponentProps, type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated, { FadeIn, FadeOut, useAnimatedStyle } from 'react-native-reanimated';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { useBoardTopInset } from '@/core/layout/useBoardTopInset';
import { focusDelay } from '@/ui/fields/useAutoFocus';
import { useAnimationDuration } from '@/ui/motion/useAnimationDuration';
import { useWithTiming } from '@/ui/motion/useWithTiming';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { PropSelectorChipRow } from '../chips/PropSelectorChipRow';
import { PostContentEditor, type PostContentEditorHandle } from '../content/PostContentEditor';
import { PostHoneycomb } from '../content/PostHoneycomb';
import { usePostModalValue } from '../store/PostModalStore';
import { useEditingPost } from '../useEditingPost';
import { PostModalHeaderTablet } from './PostModalHeaderTablet';
import { PropertyPopovers } from './PropertyPopovers';
import { usePropertySelectorState } from './usePropertySelectorState';
import type { useEditingCommands } from './useEditingCommands';

type PostModalCardProps = Pick<
  ComponentProps<typeof PostContentEditor>,
  'onReceiveMentionPayload'
> & {
  editor: RefObject<PostContentEditorHandle | null>;
  commands: ReturnType<typeof useEditingCommands>;
  isShowingMentionBar: boolean;
};

const width = 540;
const initialMaxHeight = 540;

/** In a shorter window, such as on a small tablet in landscape, the keyboard covers more than half of the app. */
const minHeightForAllParts = 700;

/** The card in which tablet users write a post. It grows with the text until it fills the available height. */
export function PostModalCard({
  editor,
  commands,
  isShowingMentionBar,
  onReceiveMentionPayload,
}: PostModalCardProps) {
  const tailwind = useTailwind();
  const withTiming = useWithTiming();
  const top = useBoardTopInset();
  const duration = useAnimationDuration(250) || 1; // Reanimated replaces a duration of 0 with its default
  const [heightExcess, setHeightExcess] = useState(0);
  const growth = useAnimatedStyle(() => ({
    maxHeight: withTiming(initialMaxHeight + heightExcess, { duration: 250 }),
  }));
  const properties = usePropertySelectorState();
  const [isCovered, setIsCovered] = useState(false);
  const isShort = useWindowDimensions().height < minHeightForAllParts;
  // In a short window, hide the chips and the attachment buttons while the user types. They would leave no space for the
  // text.
  const hasRoomForButtons = !useKeyboard().visible || !isShort;
  // Don't open the keyboard automatically if it would hide the buttons.
  useFocusOnNewPost(editor, { isInFront: !isCovered, isEnabled: !isShort });

  return (
    <Animated.View
      entering={FadeIn.duration(duration)}
      exiting={FadeOut.duration(duration)}
      style={[
        tailwind(
          'flex-1 max-w-full rounded-3xl overflow-hidden shadow bg-light-ui dark:bg-dark-ui',
        ),
        { width, marginTop: top + 16 },
        growth,
      ]}
    >
      <PostModalHeaderTablet
        onPressClose={commands.close}
        onPressMinimize={commands.minimize}
        onPressSchedulePost={commands.showSchedule}
        onPressSave={commands.save}
      />
      <PostContentEditor
        ref={editor}
        style={{ flex: 1 }}
        onReceiveMentionPayload={onReceiveMentionPayload}
        onUpdateBodyHeightExcess={setHeightExcess}
      />
      {hasRoomForButtons && (
        <PropSelectorChipRow className="px-4 py-3" onPressItem={properties.open} />
      )}
      <PropertyPopovers {...properties} editor={editor} onCover={setIsCovered} />
      {hasRoomForButtons && !isShowingMentionBar && <PostHoneycomb honeycombRenderWidth={width} />}
    </Animated.View>
  );
}

/** Focuses the subject of a new post so that the user can type immediately. */
function useFocusOnNewPost(
  editor: RefObject<PostContentEditorHandle | null>,
  { isInFront, isEnabled }: { isInFront: boolean; isEnabled: boolean },
) {
  const { isNewPost } = useEditingPost();
  const cid = usePostModalValue(({ editingPostCid }) => editingPostCid);
  // An effect event, because rotating the tablet changes `isEnabled` but must not move the focus.
  const focus = useEffectEvent(() => {
    if (isEnabled) editor.current?.focusOnSubject();
  });

  useEffect(() => {
    if (!isNewPost || !isInFront || cid === null) return;
    const timer = setTimeout(() => focus(), focusDelay);
    return () => clearTimeout(timer);
  }, [cid, isNewPost, isInFront]);
}
