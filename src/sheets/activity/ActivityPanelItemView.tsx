import { useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { useRelativeTime } from '@/i18n/useRelativeTime';
import { useAttachmentAttributes } from '@/surface/attachments/useAttachmentAttributes';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { Image, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryText } from '@/ui/text/secondaryText';
import playPicture from '../../../assets/images/play_action.png';
import { AttachmentThumbnail } from '../AttachmentThumbnail';
import { type ActivityPanelItem, actorLine } from './activityEntries';

type ActivityPanelItemViewProps = {
  activity: ActivityPanelItem;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** One post as news: who wrote it, how it begins, and when that was. */
export function ActivityPanelItemView({ activity, onPress, style }: ActivityPanelItemViewProps) {
  const relativeTime = useRelativeTime();
  const { authorAvatarUrl, authorDisplayName, previewContent, attachment, date } = activity;
  const avatar = useMemo(() => ({ uri: authorAvatarUrl ?? '' }), [authorAvatarUrl]);

  return (
    <PressableOpacity
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      className="flex-row-natural gap-3 p-3 bg-light-ui-100 dark:bg-dark-ui-100"
      style={style}
      onPress={onPress}
    >
      <View className="w-8 h-8 rounded-full overflow-hidden bg-gray-100 dark:bg-gray-700">
        {authorAvatarUrl && (
          <ProcessedExpoImage
            source={avatar}
            processOptions={avatarOptions}
            className="absolute inset-0"
          />
        )}
      </View>
      <View className="flex-1 gap-1">
        <ActorLine name={authorDisplayName} />
        {previewContent && (
          <AppText variant="body-sm" numberOfLines={3}>
            {previewContent}
          </AppText>
        )}
        <AppText variant="body-xs" className="text-dark-text-300 dark:text-light-text-300">
          {relativeTime(date)}
        </AppText>
      </View>
      <Thumbnail url={attachment} />
    </PressableOpacity>
  );
}

const avatarOptions = { preset: 'avatar' } as const;

function ActorLine({ name }: { name: string }) {
  const { __ } = useTranslation();
  const segments = useMemo(
    () => actorLine((actor) => __('%{actor} added a post', { actor }), name),
    [__, name],
  );
  return (
    <View className="flex-row-natural">
      {segments.map(({ text, isActor }, place) => (
        <AppText
          key={place}
          numberOfLines={1}
          variant={isActor ? 'body-xs-bold' : 'body-xs'}
          className={
            isActor ? 'flex-shrink' : [secondaryText, `flex-shrink-0 ${blanksAround(text)}`]
          }
        >
          {isActor ? text : text.trim()}
        </AppText>
      ))}
    </View>
  );
}

/** A text of its own loses the blanks at its ends in a browser. */
const blanksAround = (text: string) =>
  `${text.startsWith(' ') ? 'ps-[3px]' : ''} ${text.endsWith(' ') ? 'pe-[3px]' : ''}`;

function Thumbnail({ url }: { url: string | null }) {
  const { attachmentAttributes: attributes } = useAttachmentAttributes(url);
  const canBePlayed = ['video', 'audio'].includes(attributes?.content_category ?? '');
  return (
    <AttachmentThumbnail attributes={attributes}>
      {canBePlayed && <Image source={playPicture} className="w-6 h-6" />}
    </AttachmentThumbnail>
  );
}
