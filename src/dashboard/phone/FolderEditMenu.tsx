import { useRef } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { FolderEditMenuList } from '../folders/FolderEditMenuList';
import { RenameFolderModal, type RenameFolderModalHandle } from '../folders/RenameFolderModal';
import { useDeleteFolderModal } from '../folders/useDeleteFolderModal';
import { HeaderMenu } from './HeaderMenu';

export function FolderEditMenu({ folderId }: { folderId: number }) {
  const { __ } = useTranslation();
  const renamePrompt = useRef<RenameFolderModalHandle>(null);
  const deleteFolder = useDeleteFolderModal();

  return (
    <>
      <HeaderMenu icon="pencil_outline" accessibilityLabel={__('Edit menu')}>
        {(closeThen) => (
          <FolderEditMenuList
            onPressRename={() => closeThen(() => renamePrompt.current?.show())}
            onPressDelete={() => closeThen(() => deleteFolder({ folderId, toGoBack: true }))}
          />
        )}
      </HeaderMenu>
      <RenameFolderModal ref={renamePrompt} />
    </>
  );
}
