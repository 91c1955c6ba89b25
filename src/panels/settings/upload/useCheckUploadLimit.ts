import { useSelector } from 'react-redux';
import { getUploadLimit } from '@/api/boards/uploadLimit';
import { selectCurrentUser } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import type { AlertModule } from '@/ui/dialogs/createAlertModule';
import { warningSign } from '@/ui/dialogs/warningSign';

type CheckUploadLimitOptions = { uploadLimit: number; showAlert: AlertModule['showAlert'] };

export function useCheckUploadLimit({ uploadLimit, showAlert }: CheckUploadLimitOptions) {
  const { __ } = useTranslation();
  const user = useSelector(selectCurrentUser);

  /** If the file is too large for the board, shows an alert, and returns true once the user has closed it. */
  async function checkUploadLimit(size: number): Promise<boolean> {
    const { maxUploadSize, advertisedMegabytes } = getUploadLimit(
      { upload_limit: uploadLimit },
      user,
    );
    if (size < maxUploadSize) return false;
    console.info('[useCheckUploadLimit] check if upload exceeds quota:', { size, maxUploadSize });

    await new Promise<void>((resolve) =>
      showAlert({
        emojiIcon: warningSign,
        title: __('Uh Oh!'),
        message: __(
          'This corkel has a file size limit of %{advertised_max_file_size}MB. The file you are trying to upload is %{current_upload_file_size}MB in size.',
          {
            advertised_max_file_size: advertisedMegabytes,
            current_upload_file_size: Math.ceil(size / 1024 / 1024),
          },
        ),
        buttons: [{ title: __('Dismiss'), onPress: () => resolve() }],
        onDismiss: resolve,
      }),
    );
    return true;
  }
  return { checkUploadLimit };
}
