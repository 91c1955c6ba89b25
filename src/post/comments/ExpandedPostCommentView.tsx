import type { ReactElement, ReactNode } from 'react';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useTranslation } from '@/i18n/IntlProvider';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { PlainIconButton } from '@/ui/buttons/PlainIconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { MentionInput } from '@/ui/mentions/MentionInput';
import type { MentionValue } from '@/ui/mentions/mentionValue';
import { View } from '@/ui/primitives';
import { AppAutolink } from '@/ui/text/AppAutolink';
import { InlineHtmlText } from '@/ui/text/InlineHtmlText';
import type { PostComment } from '../presenter/expandedPost';
import { followPostLink } from '../view/followPostLink';
import { CommentAuthorLine, CommentAvatar } from './CommentAuthor';
import { DeletedCommentNotice } from './editedComment';
import { EditorMentionBar, type MentionSuggestionProps } from './EditorMentionBar';
import { useMentionField } from './useMentionField';

type CommentProps = { comment: PostComment };

type ShownCommentProps = CommentProps & {
  onPressMention: (username: string) => void;
  shouldShowMoreMenu?: boolean;
  onPressMore?: () => void;
  /** Wraps the menu button, for example in a popover that opens next to it. */
  renderMoreMenuButton?: (props: { children: ReactElement }) => ReactNode;
};

type EditedCommentProps = CommentProps &
  MentionSuggestionProps & {
    editingCommentBody: MentionValue;
    setEditingCommentBody: (body: MentionValue) => void;
    onBeginEditing: () => void;
    onCommitEditing: () => void;
    onCancelEditing: () => void;
    isCommitting: boolean;
    userHashid?: string;
  };

type ExpandedPostCommentViewProps =
  ({ editing?: false } & ShownCommentProps) | ({ editing: true } & EditedCommentProps);

export const ExpandedPostCommentView = (props: ExpandedPostCommentViewProps) =>
  props.editing ? <EditedComment {...props} /> : <ShownComment {...props} />;

const renderButtonOnly = ({ children }: { children: ReactElement }) => children;

function ShownComment({
  comment,
  onPressMention,
  shouldShowMoreMenu = false,
  onPressMore,
  renderMoreMenuButton = renderButtonOnly,
}: ShownCommentProps) {
  const { __ } = useTranslation();
  const { host } = useApiClient();
  const openLink = (url: string) => followPostLink(url, host);
  return (
    <CommentFrame comment={comment} className="border-transparent">
      <View className="flex-1">
        <CommentAuthorLine {...comment} />
        {comment.htmlBody ? (
          <InlineHtmlText
            body={comment.htmlBody}
            variant="body-sm"
            onPressMention={onPressMention}
            onPressUrl={openLink}
          />
        ) : (
          <AppAutolink
            text={comment.body}
            variant="body-sm"
            stripPrefix={false}
            onPressUrl={openLink}
          />
        )}
      </View>
      {shouldShowMoreMenu &&
        renderMoreMenuButton({
          children: (
            <PlainIconButton
              icon="more_vertical"
              accessibilityLabel={__('More')}
              onPress={onPressMore}
            />
          ),
        })}
    </CommentFrame>
  );
}

function EditedComment({
  comment,
  editingCommentBody,
  setEditingCommentBody,
  onBeginEditing,
  onCommitEditing,
  onCancelEditing,
  isCommitting,
  userHashid,
  onSendMentionQuery,
  ...mentions
}: EditedCommentProps) {
  const { __ } = useTranslation();
  const field = useMentionField({
    value: editingCommentBody,
    setValue: setEditingCommentBody,
    userHashid,
  });
  return (
    <View className="gap-2">
      <CommentFrame comment={comment} className="border-selection-light dark:border-selection-dark">
        <View className="flex-1">
          <CommentAuthorLine {...comment} />
          <MentionInput
            {...field.fieldProps}
            autoFocus
            multiline
            placeholder={__('Edit comment')}
            accessibilityLabel={__('Edit comment')}
            editable={!isCommitting}
            style={{ textAlignVertical: 'top' }}
            onFocus={onBeginEditing}
            onSendMentionQuery={onSendMentionQuery}
          />
          <DeletedCommentNotice comment={comment} />
        </View>
      </CommentFrame>
      <EditorMentionBar {...mentions} onPressItem={field.onPressSuggestion} />
      <View className="flex-row-natural flex-wrap items-center justify-end gap-4">
        <PlainButton title={__('Cancel')} titleVariant="body-sm-bold" onPress={onCancelEditing} />
        <TextButton
          title={__('Update')}
          scale="sm"
          buttonStyle="primary"
          loading={isCommitting}
          onPress={onCommitEditing}
        />
      </View>
    </View>
  );
}

type CommentFrameProps = CommentProps & { className: string; children: ReactNode };

const CommentFrame = ({ comment, className, children }: CommentFrameProps) => (
  <View className={['flex-row-natural gap-2 p-1.5 border-2 rounded-xl', className]}>
    <CommentAvatar url={comment.user?.avatar} />
    {children}
  </View>
);
