import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { BoardMember } from '@/api/boards/access';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ImIcon } from '@/ui/icons/ImIcon';
import { avatarSource } from '@/ui/images/Avatar';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import { innerFocusRing } from '@/ui/useFocusRing';
import { getMemberName, getMemberProfile } from '../access/members';
import { PermissionSelector } from '../access/PermissionSelector';

type CollaboratorItemProps = { member: BoardMember; children?: ReactNode };

function CollaboratorItem({ member, children }: CollaboratorItemProps) {
  const { __ } = useTranslation();
  const { avatar, name, username } = getMemberProfile(member);
  const label = name
    ? __('User %{name}, %{username}', { name, username: username ?? '' })
    : __('User %{username}', { username: getMemberName(member) });

  return (
    <View
      className="flex-row-natural items-center min-h-14 ps-4 py-2"
      style={{ backgroundColor: UIColor.white }}
    >
      <ProcessedExpoImage source={avatarSource(avatar)} className="w-8 h-8 rounded-full" />
      <View accessible accessibilityLabel={label} className="flex-1 mx-4">
        <Text numberOfLines={2} style={styles.name}>
          {getMemberName(member)}
        </Text>
        {username && (
          <Text numberOfLines={2} style={styles.username}>
            {username}
          </Text>
        )}
      </View>
      {children}
    </View>
  );
}

export const SearchedCollaboratorRow = (props: { member: BoardMember; onPress: () => void }) => (
  <PressableOpacity
    accessibilityRole="button"
    pressedOpacity={0.3}
    style={innerFocusRing}
    onPress={props.onPress}
  >
    <CollaboratorItem member={props.member} />
  </PressableOpacity>
);

type ExistingCollaboratorRowProps = {
  member: BoardMember;
  onPressPermission: () => void;
  onPressMore: () => void;
};

export function ExistingCollaboratorRow(props: ExistingCollaboratorRowProps) {
  const { member, onPressPermission, onPressMore } = props;
  const { __ } = useTranslation();
  return (
    <CollaboratorItem member={member}>
      <PermissionSelector permission={member.permission} onPress={onPressPermission} />
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={__('More')}
        accessibilityHint={__('Open Remove member, Resend invitation menu.')}
        className="p-3"
        onPress={onPressMore}
      >
        <ImIcon name="more_vert" size={24} color={UIColor.textGray} />
      </PressableOpacity>
    </CollaboratorItem>
  );
}

const styles = StyleSheet.create({
  name: { color: UIColor.body, fontSize: 14 },
  username: { color: UIColor.caption, fontSize: 12 },
});
