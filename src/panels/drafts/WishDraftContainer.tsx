import { useState } from 'react';
import { useChange } from '@/api/replies/useChange';
import type { PostDraftsSheet } from '@/composer/shells/PostModalPanels';
import { useTranslation } from '@/i18n/IntlProvider';
import { useWishDrafts } from '@/surface/drafts/useWishDrafts';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { AlertDialog } from '@/ui/dialogs/AlertDialog';
import { WishDraftView } from './WishDraftView';

/** The user's unpublished posts on the open board, to go on with or to delete. */
export function WishDraftContainer({ visible, onRequestClose, onOpenDraft }: PostDraftsSheet) {
  const { __ } = useTranslation();
  const wallId = useSurfaceContext().state.wall?.id;
  const { wishDrafts, isLoading, isError, refetch, deleteWishDraft } = useWishDrafts({ wallId });
  const { mutate: deleteDraft } = useChange({ change: deleteWishDraft });
  const [doomedDraftId, setDoomedDraftId] = useState<number>();
  const keepDraft = () => setDoomedDraftId(undefined);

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
      onPressDeleteDraft={setDoomedDraftId}
    >
      <AlertDialog
        visible={doomedDraftId !== undefined}
        onRequestClose={keepDraft}
        title={__('Delete draft?')}
        message={__('Deleting a draft is permanent and cannot be undone.')}
        buttons={[
          {
            title: __('Delete'),
            buttonStyle: 'destructive',
            onPress() {
              if (doomedDraftId !== undefined) deleteDraft(doomedDraftId);
              keepDraft();
            },
          },
          { title: __('Cancel'), onPress: keepDraft },
        ]}
      />
    </WishDraftView>
  );
}
