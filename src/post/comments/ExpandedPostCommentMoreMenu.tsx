import { useTranslation } from '@/i18n/IntlProvider';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { View } from '@/ui/primitives';
import { ExpandedPostMenuItemView } from './ExpandedPostMenuItemView';

type ExpandedPostCommentMoreMenuProps = { onPressEdit: () => void; onPressDelete: () => void };

export function ExpandedPostCommentMoreMenu({
  onPressEdit,
  onPressDelete,
}: ExpandedPostCommentMoreMenuProps) {
  const { __ } = useTranslation();
  return (
    <View className="p-2 gap-1">
      <ExpandedPostMenuItemView
        icon="pencil_outline"
        title={__('Edit comment')}
        onPress={onPressEdit}
      />
      <ItemSeparator />
      <ExpandedPostMenuItemView
        icon="delete"
        title={__('Delete comment')}
        isDestructive
        onPress={onPressDelete}
      />
    </View>
  );
}
