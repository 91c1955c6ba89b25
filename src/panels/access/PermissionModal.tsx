import { Fragment, type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { WallAccessPermission } from '@/api/boards/access';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import type { ActionSheetHandle } from '@/ui/legacy/ActionSheet';
import { Divider } from '@/ui/legacy/panelControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import { innerFocusRing } from '@/ui/useFocusRing';
import { PanelSheet } from './PanelSheet';
import { type PermissionDetails, useGetPermissionDetails } from './useGetPermissionDetails';

export type PermissionModalHandle = { close: () => void };

type PermissionModalProps = {
  ref?: Ref<PermissionModalHandle>;
  permissions: WallAccessPermission[];
  selectedPermission: WallAccessPermission;
  /**
   * Called when the user picks a permission. The sheet stays open, so update `selectedPermission` to show the choice.
   */
  onUpdatePermission: (permission: WallAccessPermission) => void;
  onDismiss: () => void;
};

export function PermissionModal({
  ref,
  permissions,
  selectedPermission,
  onUpdatePermission,
  onDismiss,
}: PermissionModalProps) {
  const { __ } = useTranslation();
  const getPermissionDetails = useGetPermissionDetails();
  const sheet = useRef<ActionSheetHandle>(null);
  useImperativeHandle(ref, () => ({ close: () => sheet.current?.closeAnimation() }));

  return (
    <PanelSheet ref={sheet} onDismiss={onDismiss}>
      <Text accessibilityRole="header" style={styles.heading}>
        {__('Select permissions')}
      </Text>
      {permissions.map((permission, index) => {
        const details = getPermissionDetails(permission);
        return (
          details && (
            <Fragment key={permission}>
              {index > 0 && <Divider />}
              <PermissionOption
                permissionDetails={details}
                isSelected={permission === selectedPermission}
                onPress={() => onUpdatePermission(permission)}
              />
            </Fragment>
          )
        );
      })}
    </PanelSheet>
  );
}

type PermissionOptionProps = {
  permissionDetails: PermissionDetails;
  isSelected: boolean;
  onPress: () => void;
};

const PermissionOption = ({ permissionDetails, isSelected, onPress }: PermissionOptionProps) => (
  <PressableOpacity
    accessibilityRole="radio"
    accessibilityLabel={`${permissionDetails.title}\n${permissionDetails.aboutText}`}
    accessibilityState={{ checked: isSelected }}
    className="flex-row-natural items-center px-4 py-3"
    style={innerFocusRing}
    onPress={onPress}
  >
    <CircleSelector selected={isSelected} />
    <View className="flex-1 ms-4">
      <Text style={styles.title}>{permissionDetails.title}</Text>
      <Text textBreakStrategy="highQuality" style={styles.about}>
        {permissionDetails.aboutText}
      </Text>
    </View>
  </PressableOpacity>
);

const CircleSelector = ({ selected }: { selected: boolean }) => (
  <View
    className="w-6 h-6 border-2 rounded-full items-center justify-center"
    style={{ borderColor: selected ? UIColor.yellow : UIColor.caption }}
  >
    {selected && (
      <View className="w-4 h-4 rounded-full" style={{ backgroundColor: UIColor.yellow }} />
    )}
  </View>
);

const styles = StyleSheet.create({
  heading: { padding: 16, paddingBottom: 8, color: UIColor.body, fontSize: 16, fontWeight: '700' },
  title: { color: UIColor.body, fontSize: 16, lineHeight: 20, fontWeight: '700' },
  about: { color: UIColor.caption, fontSize: 14 },
});
