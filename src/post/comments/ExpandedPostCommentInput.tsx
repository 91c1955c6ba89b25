import { useEffect, useImperativeHandle, type ReactNode, type Ref } from 'react';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { showMessage } from '@/core/requests/alerts';
import { useTranslation } from '@/i18n/IntlProvider';
import { getInertProps } from '@/platform/getInertProps';
import type { MentionSuggestion } from '@/surface/responses/mentionSuggestions';
import { IconButton } from '@/ui/buttons/IconButton';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { useFocusedState } from '@/ui/fields/useFocusedState';
import { MentionInput } from '@/ui/mentions/MentionInput';
import type { MentionValue } from '@/ui/mentions/mentionValue';
import { useWithTiming } from '@/ui/motion/useWithTiming';
import { Pressable, View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import type { RequestCallbacks } from '../presenter/expandedPost';
import type { NewComment } from '../presenter/useCommentOperations';
import { CommentAvatar } from './CommentAuthor';
import { createCommentPayload } from './commentPayload';
import { useMentionField } from './useMentionField';

export type ExpandedPostCommentInputHandle = {
  /** Replaces the name that the user is typing with a mention. */
  onPressSuggestion: (suggestion: MentionSuggestion) => void;
};

type ExpandedPostCommentInputProps = {
  ref?: Ref<ExpandedPostCommentInputHandle>;
  userHashid?: string;
  userAvatarUrl?: string | null;
  currentPostId?: number;
  comment: MentionValue;
  isSending: boolean;
  setComment: (comment: MentionValue) => void;
  /** Undefined if the board is on a host where the user can't be signed in. */
  onSubmit?: (comment: NewComment, callbacks: RequestCallbacks) => void;
  onSendMentionQuery: (query?: string) => void;
};

const SUBMIT_BUTTON_SIZE = 40;
const SUBMIT_BUTTON_MARGIN = 8;

/** The text field for a new comment. Keeps the text until the service has accepted the comment. */
export function ExpandedPostCommentInput({
  ref,
  userHashid,
  userAvatarUrl,
  currentPostId,
  comment,
  isSending,
  setComment,
  onSubmit,
  onSendMentionQuery,
}: ExpandedPostCommentInputProps) {
  const { __ } = useTranslation();
  const isRichText = useHasCapability('mention-expanded-post');
  const [isFocused, focusHandlers] = useFocusedState({});
  const field = useMentionField({ value: comment, setValue: setComment, userHashid });
  useImperativeHandle(ref, () => ({ onPressSuggestion: field.onPressSuggestion }));

  const canSend = onSubmit && currentPostId !== undefined && comment !== '' && !isSending;
  function send() {
    if (!canSend) return;
    const draft = { wishId: currentPostId, comment };
    // The post may have been closed by the time an error arrives, so show the error in a system alert.
    onSubmit(createCommentPayload(draft, { isRichText, userHashid }), {
      onSuccess: field.setAccessibilityFocus,
      onFailure: showMessage,
    });
  }

  return (
    <View className="flex-row-natural items-center px-4 py-3">
      <Pressable
        accessible={false}
        tabIndex={-1}
        className={[
          'flex-1 flex-row-natural items-center gap-2 min-h-10 px-2.5 py-1 border-2 rounded-2xl',
          isFocused
            ? 'border-selection-light dark:border-selection-dark'
            : 'border-dark-text-200 dark:border-light-text-200',
          isSending && 'bg-light-button-disabled dark:bg-dark-button-disabled',
        ]}
        onPress={field.focus}
      >
        <CommentAvatar url={userAvatarUrl} />
        <MentionInput
          {...field.fieldProps}
          {...focusHandlers}
          textVariant="body-sm"
          placeholder={__('Add comment')}
          accessibilityLabel={__('Add comment')}
          editable={!isSending}
          // By default, the return key only hides the keyboard, and users would think that it had sent the comment.
          returnKeyType="send"
          submitBehavior="submit"
          onSubmitEditing={send}
          containerStyle={{ flex: 1 }}
          onSendMentionQuery={onSendMentionQuery}
        />
      </Pressable>
      <SubmitSlot isShown={comment !== ''}>
        <IconButton
          icon="forward"
          buttonStyle="primary"
          accessibilityLabel={__('Submit')}
          hitSlop={resolveHitSlop(SUBMIT_BUTTON_SIZE)}
          className="flip-natural"
          disabled={!canSend}
          onPress={send}
        />
      </SubmitSlot>
    </View>
  );
}

/** Expands to make room for the button once the user has typed something. */
function SubmitSlot({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const tailwind = useTailwind();
  const withTiming = useWithTiming();
  const submitButtonAnim = useSharedValue(isShown ? 1 : 0);
  useEffect(() => {
    submitButtonAnim.set(withTiming(isShown ? 1 : 0));
  }, [isShown, submitButtonAnim, withTiming]);

  const slotStyle = useAnimatedStyle(() => ({
    width: submitButtonAnim.get() * (SUBMIT_BUTTON_SIZE + SUBMIT_BUTTON_MARGIN),
    opacity: submitButtonAnim.get(),
  }));
  return (
    <Animated.View style={[tailwind('items-end'), slotStyle]}>
      <View {...getInertProps(!isShown)}>{children}</View>
    </Animated.View>
  );
}
