import type { ImagePickerAsset } from 'expo-image-picker';
import { useEffect, useEffectEvent, useRef } from 'react';
import { getMaxWallUploadSize } from '@/api/boards/uploadLimit';
import { upload } from '@/attachments/upload';
import { toUploadFile } from '@/attachments/uploadFile';
import type { BaseUploadJob } from '@/attachments/uploader/BaseUploadJob';
import { failureText } from '@/core/failureText';
import { useTranslation } from '@/i18n/IntlProvider';
import type { AlertModule } from '@/ui/dialogs/createAlertModule';
import { warningSign } from '@/ui/dialogs/warningSign';
import { useCheckUploadLimit } from './useCheckUploadLimit';

/**
 * Resolves to the URL of the uploaded picture, or to undefined if the upload failed or was cancelled. Errors have
 * already been shown in an alert.
 */
export type UploadMedia = (picture: ImagePickerAsset) => Promise<string | undefined>;

type UploadMediaOptions = {
  /** The board's limit, in bytes. */
  uploadLimit: number;
  showAlert: AlertModule['showAlert'];
};

export function useUploadMedia({ uploadLimit, showAlert }: UploadMediaOptions) {
  const { __ } = useTranslation();
  const { checkUploadLimit } = useCheckUploadLimit({ uploadLimit, showAlert });
  const job = useRef<BaseUploadJob>(undefined);

  const uploadMedia: UploadMedia = async (picture) => {
    try {
      const file = await toUploadFile({
        ...picture,
        name: picture.fileName,
        size: picture.fileSize,
      });
      if (file.size && (await checkUploadLimit(file.size))) return undefined;
      const maxFileSize = getMaxWallUploadSize({ upload_limit: uploadLimit });
      job.current = upload(file, { maxFileSize });
      const result = await job.current.start();
      if (result.type === 'success') return result.uploadedUrl;
      console.info('[useUploadMedia] Upload ended:', result.type);
    } catch (error) {
      console.warn('[useUploadMedia] Upload Media error:', error);
      showAlert({
        emojiIcon: warningSign,
        title: __('Oops'),
        message: failureText(error),
        buttons: [{ title: __('Okay') }],
      });
    }
    return undefined;
  };

  function cancelUploadMedia() {
    void job.current?.cancel();
    job.current = undefined;
  }
  // When the user leaves the board, cancel the upload, because its result is no longer needed.
  const leave = useEffectEvent(cancelUploadMedia);
  useEffect(() => () => leave(), []);

  return { uploadMedia, cancelUploadMedia };
}
