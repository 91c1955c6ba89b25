import { StyleSheet } from 'react-native';
import type { BoardMember, WallAccess } from '@/api/boards/access';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { avatarSource } from '@/ui/images/Avatar';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { TextButton } from '@/ui/legacy/panelControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { usePanelWidth } from '@/ui/legacy/usePanelWidth';
import { View } from '@/ui/primitives';
import { getCollaboratorIdOrEmail, getMemberName, getMemberProfile } from '../access/members';
import { COLORS, useGetPermissionDetails } from '../access/useGetPermissionDetails';

type CollaboratorSectionProps = {
  wallAccess: WallAccess;
  openProfile: (member: BoardMember) => void;
  openMembersPanel: () => void;
};

/** Shows some of the board's members, and buttons that open the full list. */
export function CollaboratorSection({
  wallAccess: { collaborators },
  openProfile,
  openMembersPanel,
}: CollaboratorSectionProps) {
  const { __ } = useTranslation();
  const limit = Settings.isSmallPhone() ? 5 : 8;
  const maxWidth = calculateMaxWidth(collaborators.length, usePanelWidth());

  return (
    <View className="pt-2" style={{ backgroundColor: UIColor.white }}>
      <View className="flex-row-natural flex-wrap gap-2 px-2">
        {collaborators.slice(0, limit).map((member) => (
          <CollaboratorCell
            key={getCollaboratorIdOrEmail(member)}
            member={member}
            maxWidth={maxWidth}
            onPress={() => openProfile(member)}
          />
        ))}
        <MoreCollaboratorButton count={collaborators.length - limit} onPress={openMembersPanel} />
      </View>
      <View className="flex-row-natural py-1">
        <View className="flex-shrink">
          <TextButton
            text={collaborators.length > 0 ? __('Add or edit members') : __('Add members')}
            action={openMembersPanel}
          />
        </View>
      </View>
    </View>
  );
}

/** Limits the width of a member's cell so that up to three members fit in a row. */
function calculateMaxWidth(memberCount: number, panelWidth: number): number {
  const columns = Math.min(Math.max(memberCount, 1), 3);
  return Math.floor((panelWidth - 8) / columns) - 8;
}

type CollaboratorCellProps = { member: BoardMember; maxWidth: number; onPress: () => void };

function CollaboratorCell({ member, maxWidth, onPress }: CollaboratorCellProps) {
  const getPermissionDetails = useGetPermissionDetails();
  const isInvited = member.status === 'invited';
  const color = isInvited ? COLORS.GRAY : getPermissionDetails(member.permission)?.color;

  return (
    <PressableOpacity
      accessibilityRole="button"
      className="flex-row-natural items-center min-h-7 p-0.5 rounded-full"
      style={{ backgroundColor: color, maxWidth }}
      onPress={onPress}
    >
      <ProcessedExpoImage
        source={avatarSource(getMemberProfile(member).avatar)}
        className="w-6 h-6 rounded-full"
      />
      <Text numberOfLines={1} style={[styles.name, isInvited && styles.invited]}>
        {getMemberName(member)}
      </Text>
    </PressableOpacity>
  );
}

function MoreCollaboratorButton({ count, onPress }: { count: number; onPress: () => void }) {
  const { __ } = useTranslation();
  if (count <= 0) return null;
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={__('%{count} more collaborators', { count: String(count) })}
      className="w-[68px] h-7 items-center justify-center rounded-full"
      style={styles.more}
      onPress={onPress}
    >
      <Text style={{ color: UIColor.caption }}>+{count}</Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 1, marginHorizontal: 6, color: UIColor.realBlack, fontSize: 14 },
  invited: { opacity: 0.6 },
  more: {
    backgroundColor: UIColor.white,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: UIColor.caption,
  },
});
