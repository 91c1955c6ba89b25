import { useState } from 'react';
import { useChange } from '@/api/replies/useChange';
import type { PostDraftsSheetProps } from '@/composer/shells/PostModalPanels';
import { useTranslation } from '@/i18n/IntlProvider';
import { useWishDrafts } from '@/surface/drafts/useWishDrafts';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { AlertDialog } from '@/ui/dialogs/AlertDialog';
import { WishDraftView } from './WishDraftView';

export function WishDraftContainer({ visible, onRequestClose, onOpenDraft }: PostDraftsSheetProps) {
  const { __ } = useTranslation();
  const wallId = useSurfaceContext().state.wall?.id;
  const { wishDrafts, isLoading, isError, refetch, deleteWishDraft } = useWishDrafts({ wallId });
  const { mutate: deleteDraft } = useChange({ change: deleteWishDraft });
  const [draftIdToDelete, setDraftIdToDelete] = useState<number>();
  const closeAlert = () => setDraftIdToDelete(undefined);

  return (
    <WishDraftView
      visible={visible}
      onRequestClose={onRequestClose}
      drafts={wishDrafts}
      isLoading={isLoading}
      onTryAgain={isError ? refetch : undefined}
      onPressOpenDraft={(draft) => {
        onOpenDraft(draft);
        onRequestClose();
      }}
      onPressDeleteDraft={setDraftIdToDelete}
    >
      <AlertDialog
        visible={draftIdToDelete !== undefined}
        onRequestClose={closeAlert}
        title={__('Delete draft?')}
        message={__('Deleting a draft is permanent and cannot be undone.')}
        buttons={[
          {
            title: __('Delete'),
            buttonStyle: 'destructive',
            onPress() {
              if (draftIdToDelete !== undefined) deleteDraft(draftIdToDelete);
              closeAlert();
            },
          },
          { title: __('Cancel'), onPress: closeAlert },
        ]}
      />
    </WishDraftView>
  );
}
