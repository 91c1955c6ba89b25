/*
 * Supplies the rename and delete entries for a folder's menu and leaves the drawing to `MenuList`.
 * It neither closes the surrounding menu nor asks for confirmation, so the handlers passed in must
 * take care of both.
 */
import { useTranslation } from '@/i18n/IntlProvider';
import { MenuList } from '../MenuList';

type FolderEditMenuListProps = {
  onPressRename: () => void;
  onPressDelete: () => void;
  /** Whether to render smaller rows, for a popover instead of a drawer. */
  isSmall?: boolean;
};

export function FolderEditMenuList({
  onPressRename,
  onPressDelete,
  isSmall,
}: FolderEditMenuListProps) {
  const { __ } = useTranslation();
  return (
    <MenuList
      isSmall={isSmall}
      entries={[
        {
          id: 'rename',
          title: __('Rename folder'),
          icon: 'pencil_outline',
          onPress: onPressRename,
        },
        {
          id: 'delete',
          title: __('Delete folder'),
          icon: 'delete',
          isDestructive: true,
          onPress: onPressDelete,
        },
      ]}
    />
  );
}
