import type { LegacyComment } from '@/api/posts/legacyComments';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useTranslation } from '@/i18n/IntlProvider';
import { useRelativeTime } from '@/i18n/useRelativeTime';
import { openProfilePage } from '@/links/openProfileScreen';
import { followPostLink } from '@/post/view/followPostLink';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ImIcon } from '@/ui/icons/ImIcon';
import { Avatar } from '@/ui/images/Avatar';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import { AppAutolink } from '@/ui/text/AppAutolink';

type CommentCellProps = {
  data: LegacyComment;
  /** Opens the comment's menu. Undefined if the user can't change the comment. */
  action?: () => void;
};

export function CommentCell({ data, action }: CommentCellProps) {
  const { __ } = useTranslation();
  const { host } = useApiClient();
  const { user, body, updated_at: date = '' } = data;
  const relativeTime = useRelativeTime();
  const username = user?.username;

  return (
    <View
      className="flex-row-natural items-start px-4 py-3 gap-3"
      style={{ backgroundColor: UIColor.white }}
    >
      <Avatar size="xs" avatarUrl={user?.avatar} />
      <View className="flex-1 gap-1">
        <View className="flex-row-natural flex-wrap gap-x-2">
          <PressableOpacity
            accessibilityRole={username ? 'link' : undefined}
            disabled={!username}
            hitSlop={12}
            onPress={() => username && openProfilePage(username)}
          >
            <Text style={{ color: UIColor.body, fontSize: 14, fontWeight: '700' }}>
              {username || __('Anonymous')}
            </Text>
          </PressableOpacity>
          {!Number.isNaN(Date.parse(date)) && (
            <Text style={{ color: UIColor.caption, fontSize: 12, lineHeight: 18 }}>
              {relativeTime(date, 'short')}
            </Text>
          )}
        </View>
        <AppAutolink
          text={body}
          stripPrefix={false}
          onPressUrl={(url) => followPostLink(url, host)}
          variant="body-sm"
          className="text-dark-text"
          linkStyle={{ color: UIColor.tint }}
        />
      </View>
      {action && (
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={__('More')}
          hitSlop={10}
          onPress={action}
        >
          <ImIcon name="more_vert" size={24} color={UIColor.caption} />
        </PressableOpacity>
      )}
    </View>
  );
}
