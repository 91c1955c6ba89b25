import type { StyleProp, ViewStyle } from 'react-native';
import { useRelativeTime } from '@/i18n/useRelativeTime';
import { useAttachmentAttributes } from '@/surface/attachments/useAttachmentAttributes';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { Image, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { CompoundText } from '@/ui/text/CompoundText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { getTextStyle } from '@/ui/text/textStyles';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import playPicture from '../../../assets/images/play_action.png';
import { AttachmentThumbnail } from '../AttachmentThumbnail';
import type { ActivityPanelItem } from './activityEntries';

type ActivityPanelItemViewProps = {
  activity: ActivityPanelItem;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function ActivityPanelItemView({ activity, onPress, style }: ActivityPanelItemViewProps) {
  const relativeTime = useRelativeTime();
  const { authorAvatarUrl, authorDisplayName, previewContent, attachment, date } = activity;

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
            source={{ uri: authorAvatarUrl }}
            recyclingKey={authorAvatarUrl}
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

/** Allows two lines, because "added a post" is much longer in some languages and would otherwise be cut off. */
function ActorLine({ name }: { name: string }) {
  const tailwind = useTailwind();
  return (
    <CompoundText
      variant="body-xs"
      numberOfLines={2}
      className={secondaryTextClass}
      phrase={({ __ }) => __('%{actor} added a post')}
    >
      <CompoundText.Slot
        param="actor"
        style={[tailwind('text-dark-text dark:text-light-text'), getTextStyle('body-xs-bold')]}
      >
        {name}
      </CompoundText.Slot>
    </CompoundText>
  );
}

function Thumbnail({ url }: { url: string | null }) {
  const { attachmentAttributes: attributes } = useAttachmentAttributes(url);
  const canBePlayed = ['video', 'audio'].includes(attributes?.content_category ?? '');
  return (
    <AttachmentThumbnail attributes={attributes}>
      {canBePlayed && <Image source={playPicture} className="w-6 h-6" />}
    </AttachmentThumbnail>
  );
}
