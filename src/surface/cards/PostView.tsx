import type { ViewProps } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import type { WishColor } from '@/records/WishColor';
import { Icon } from '@/ui/icons/Icon';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { View, type ClassName } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useFormattedDateTime, useRelativeDateTime } from '@/ui/text/dateTexts';
import { InlineHtmlText } from '@/ui/text/InlineHtmlText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { PostAttachmentView } from '../attachments/PostAttachmentView';
import { useGetPostDisplayColor } from '../colors/postColors';
import { PostReactionsAndCommentsView } from './PostReactionsAndCommentsView';
import type { ReactionData } from './ReactionView';

type PostViewProps = ViewProps & {
  className?: ClassName;
  subject?: string | null;
  /** The post's text as HTML. */
  body?: string | null;
  color?: WishColor;
  attachmentUrl?: string | null;
  attachmentCaption?: string | null;
  scheduledDate?: Date | string | null;
  isShowingAuthorAndTimestamp?: boolean;
  authorAvatarUrl?: string;
  authorName?: string;
  timestamp?: Date;
  comments?: readonly unknown[];
  commentsEnabled?: boolean;
  reactionData?: ReactionData;
  reactionsEnabled?: boolean;
  layoutVariant?: keyof typeof layouts;
};

/** The negative margins extend the banner and the line to the card's edges. */
const layouts = {
  stream: { card: 'rounded-2xl p-4', banner: 'min-h-10 ps-4 -mx-4 -mt-4 mb-2', line: '-mx-4' },
  default: { card: 'rounded-xl p-3', banner: 'min-h-9 ps-3 -mx-3 -mt-3 mb-1', line: '-mx-3' },
};

/** A post's card. It is read-only, so pressing its reactions does nothing. */
export function PostView({
  className,
  style,
  subject,
  body,
  color = null,
  attachmentUrl,
  attachmentCaption,
  scheduledDate,
  isShowingAuthorAndTimestamp = false,
  authorAvatarUrl,
  authorName,
  timestamp,
  comments,
  commentsEnabled = false,
  reactionData,
  reactionsEnabled = false,
  layoutVariant = 'default',
  ...props
}: PostViewProps) {
  const { getPostDisplayColor } = useGetPostDisplayColor();
  const layout = layouts[layoutVariant];

  return (
    <View
      {...props}
      className={['overflow-hidden gap-2', layout.card, className]}
      style={[{ backgroundColor: getPostDisplayColor(color) }, style]}
    >
      {scheduledDate && (
        <ScheduleBanner date={scheduledDate} color={color} className={layout.banner} />
      )}
      {isShowingAuthorAndTimestamp && (
        <AuthorRow avatarUrl={authorAvatarUrl} name={authorName} timestamp={timestamp} />
      )}
      {subject ? <AppText variant="heading-4">{subject}</AppText> : null}
      {attachmentUrl ? <Attachment url={attachmentUrl} caption={attachmentCaption} /> : null}
      {body ? <InlineHtmlText variant="body-sm" body={body} /> : null}
      {comments && reactionData && (
        <>
          <View className={['h-hairline bg-dark-text-400 dark:bg-light-text-400', layout.line]} />
          <PostReactionsAndCommentsView
            comments={comments}
            commentsEnabled={commentsEnabled}
            reactionData={reactionData}
            reactionsEnabled={reactionsEnabled}
            onPressReaction={() => {}}
          />
        </>
      )}
    </View>
  );
}

type ScheduleBannerProps = { date: Date | string; color: WishColor; className: string };

function ScheduleBanner({ date, color, className }: ScheduleBannerProps) {
  const { getPostBannerDisplayColor } = useGetPostDisplayColor();
  return (
    <View
      className={['flex-row-natural items-center gap-2', className]}
      style={{ backgroundColor: getPostBannerDisplayColor(color) }}
    >
      <Icon name="recent-outline" size={16} className={secondaryTextClass} />
      <AppText variant="body-xs" className={secondaryTextClass}>
        {useFormattedDateTime(date)}
      </AppText>
    </View>
  );
}

type AuthorRowProps = { avatarUrl?: string; name?: string; timestamp?: Date };

function AuthorRow({ avatarUrl, name, timestamp }: AuthorRowProps) {
  const { __ } = useTranslation();
  return (
    <View className="flex-row-natural items-center gap-2">
      <ProcessedExpoImage
        source={{ uri: avatarUrl ?? '' }}
        className="w-4 aspect-square rounded-full bg-light-ui-200 dark:bg-dark-ui-200"
      />
      <AppText variant="body-xs-bold" numberOfLines={1} className="flex-shrink">
        {name || __('Anonymous')}
      </AppText>
      <AppText variant="body-xs" className="text-dark-text-300 dark:text-light-text-300">
        {useRelativeDateTime(timestamp)}
      </AppText>
    </View>
  );
}

const Attachment = ({ url, caption }: { url: string; caption?: string | null }) => (
  <View className="gap-1">
    <PostAttachmentView url={url} />
    {caption ? (
      <AppText variant="body-tiny" className={secondaryTextClass}>
        {caption}
      </AppText>
    ) : null}
  </View>
);
