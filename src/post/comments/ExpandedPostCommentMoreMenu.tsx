import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { ExpandedPostMenuItemView } from './ExpandedPostMenuItemView';

type ExpandedPostCommentMoreMenuProps = {
  onPressEdit: () => void;
  onPressDelete: () => void;
  style?: StyleProp<ViewStyle>;
};

export function ExpandedPostCommentMoreMenu({
  onPressEdit,
  onPressDelete,
  style,
}: ExpandedPostCommentMoreMenuProps) {
  const { __ } = useTranslation();
  const danger = useTailwind()('text-danger-100');
  return (
    <View className="p-2 gap-1" style={style}>
      <ExpandedPostMenuItemView
        icon="pencil_outline"
        title={__('Edit comment')}
        onPress={onPressEdit}
      />
      <ItemSeparator />
      <ExpandedPostMenuItemView
        icon="delete"
        iconStyle={danger}
        title={__('Delete comment')}
        titleStyle={danger}
        onPress={onPressDelete}
      />
    </View>
  );
}
