import { type Ref, useImperativeHandle, useState } from 'react';
import { createWallSection, type FetchedWallSection } from '@/api/boards/sections';
import { showMessage } from '@/core/requests/alerts';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useTranslation } from '@/i18n/IntlProvider';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { createAlertModule } from '@/ui/dialogs/createAlertModule';

export type NewSectionResult =
  | { type: 'success'; section: FetchedWallSection }
  | { type: 'cancel' }
  | { type: 'failure'; error: unknown };

export type NewSectionDialogHandle = { createNewSection: () => Promise<NewSectionResult> };

export function NewSectionDialog({ ref }: { ref?: Ref<NewSectionDialogHandle> }) {
  const { __ } = useTranslation();
  const client = useApiClient();
  const wallId = useSurfaceContext().state.wall?.id;
  // Use separate dialogs, because the window that contains this component would cover the composer's dialogs.
  const [{ AlertDialogContainer, AlertModule }] = useState(createAlertModule);

  const askForTitle = (value: string) =>
    AlertModule.showPrompt({
      title: __('New Section'),
      titleVariant: 'heading-3',
      cancelTitle: __('Cancel'),
      submitTitle: __('Create'),
      textFieldProps: {
        value,
        placeholder: __('Section Title'),
        autoCapitalize: 'words',
        maxLength: 128,
      },
    }).promptResult;

  async function createNewSection(): Promise<NewSectionResult> {
    if (!wallId) return { type: 'failure', error: new Error('No wall id') };

    // If the service refuses a title, ask again with the same text.
    for (let title = ''; ;) {
      const answer = await askForTitle(title);
      if (answer.type === 'cancel') return answer;
      title = answer.text;
      try {
        const section = await client.request(createWallSection, { wallId, title });
        return { type: 'success', section };
      } catch (error) {
        await showMessage(error);
      }
    }
  }
  useImperativeHandle(ref, () => ({ createNewSection }));

  return <AlertDialogContainer />;
}
