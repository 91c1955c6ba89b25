import { useTranslation } from '@/i18n/IntlProvider';
import { useRelativeTime } from '@/i18n/useRelativeTime';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import type { PostComment } from '../presenter/expandedPost';

const processOptions = { preset: 'avatar', width: 20, height: 20 } as const;

export const CommentAvatar = ({ url }: { url?: string | null }) => (
  <View className="w-5 h-5 rounded-full overflow-hidden bg-gray-100 dark:bg-gray-700">
    {url && (
      <ProcessedExpoImage
        source={{ uri: url }}
        processOptions={processOptions}
        className="w-5 h-5"
      />
    )}
  </View>
);

export function CommentAuthorLine({ user, updatedAt }: PostComment) {
  const { __ } = useTranslation();
  const relativeTime = useRelativeTime();
  const time = updatedAt && relativeTime(updatedAt, 'short');
  return (
    <View className="flex-row-natural flex-wrap items-center">
      <AppText variant="body-xs-bold" numberOfLines={1} className="flex-shrink">
        {user?.displayName || __('Anonymous')}
      </AppText>
      {time && (
        <AppText variant="body-xs" className={secondaryTextClass}>
          {`\u00A0${time}`}
        </AppText>
      )}
    </View>
  );
}
