import { StyleSheet } from 'react-native';
import type { WallAccessPermission } from '@/api/boards/access';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ImIcon } from '@/ui/icons/ImIcon';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { useGetPermissionDetails } from './useGetPermissionDetails';

type PermissionSelectorProps = { permission: WallAccessPermission; onPress: () => void };

/**
 * A button that shows a permission and opens the list of permissions. "none" has no title, so the button shows "Can
 * read" instead.
 */
export function PermissionSelector({ permission, onPress }: PermissionSelectorProps) {
  const { __ } = useTranslation();
  const getPermissionDetails = useGetPermissionDetails();
  const { title, color } = getPermissionDetails(permission) ?? getPermissionDetails('read')!;

  return (
    <PressableOpacity
      accessibilityRole="spinbutton"
      accessibilityLabel={__('Visitor permissions: %{permissions}', { permissions: title })}
      hitSlop={8}
      className="flex-row-natural items-center ps-3 pe-1 py-1 rounded-lg"
      style={{ backgroundColor: color }}
      onPress={onPress}
    >
      <Text style={styles.title}>{title}</Text>
      <ImIcon name="caret_arrow_down" size={24} color={UIColor.textGray} />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({ title: { color: UIColor.body, fontSize: 14, lineHeight: 20 } });
