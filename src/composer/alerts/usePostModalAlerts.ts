import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import type { AlertButton, AlertOptions } from '@/ui/dialogs/BaseDialog';
import { type AlertModule, createAlertModule } from '@/ui/dialogs/createAlertModule';
import { warningSign } from '@/ui/dialogs/warningSign';
import type { PostModalAlerts } from '../shells/shellHandle';

type Question<Answer> = Pick<AlertOptions, 'title' | 'message'> & {
  buttons: (Pick<AlertButton, 'title' | 'style'> & { answer: Answer })[];
  /** The answer if the dialog closes without a button press. */
  defaultAnswer: Answer;
};

const fullWidth = { width: '100%', maxWidth: 312 } as const;

/**
 * Returns the composer's own dialogs. They are mounted in the composer's window, which would cover the app's dialogs.
 */
export function usePostModalAlerts() {
  const [{ AlertDialogContainer, AlertModule }] = useState(createAlertModule);
  return { AlertDialogContainer, ...usePostModalAlertsIn(AlertModule) };
}

/** Returns the composer's dialogs. They open in the window that contains the module's `AlertDialogContainer`. */
export function usePostModalAlertsIn(module: AlertModule): PostModalAlerts {
  const { __ } = useTranslation();

  const ask = <Answer>(question: Question<Answer>, style?: typeof fullWidth) =>
    new Promise<Answer>((resolve) => {
      const { buttons, defaultAnswer, ...texts } = question;
      const options = {
        ...texts,
        emojiIcon: warningSign,
        buttons: buttons.map(({ answer, ...button }) => ({
          ...button,
          onPress: () => resolve(answer),
        })),
        onDismiss: () => resolve(defaultAnswer),
      };
      module.showAlert(options, style);
    });

  return {
    promptForUnsavedChanges: () =>
      ask(
        {
          title: __('You have unsaved changes'),
          message: __('Are you sure you want to discard your changes and close this panel?'),
          buttons: [
            { title: __('Discard'), style: 'destructive', answer: 'discard' },
            { title: __('Keep Working'), answer: 'keep' },
          ],
          defaultAnswer: 'keep',
        },
        fullWidth,
      ),
    promptForUrl: () =>
      module.showPrompt(
        {
          title: __('Enter URL'),
          titleVariant: 'heading-3',
          cancelTitle: __('Cancel'),
          submitTitle: __('Done'),
          textFieldProps: {
            keyboardType: 'url',
            textContentType: 'URL',
            autoCapitalize: 'none',
          },
        },
        fullWidth,
      ).promptResult,
    showFileSizeExceededAlert: (maxSize, size) =>
      ask(
        {
          title: __(
            'This corkel has a file size limit of %{advertisedMaxFileSize}MB. The file you are trying to upload is %{currentUploadFileSize}MB in size.',
            { advertisedMaxFileSize: maxSize, currentUploadFileSize: size },
          ),
          buttons: [{ title: __('Okay'), answer: undefined }],
          defaultAnswer: undefined,
        },
        fullWidth,
      ),
    showGenericErrorAlert: () =>
      ask({
        title: __('Oops!'),
        message: __('Sorry, an unknown error occurred.'),
        buttons: [{ title: __('OK'), answer: undefined }],
        defaultAnswer: undefined,
      }),
  };
}
