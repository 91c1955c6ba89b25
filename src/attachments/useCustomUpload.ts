import type { ImagePickerAsset } from 'expo-image-picker';
import { useMediaPicker } from './useMediaPicker';

type CustomUpload = {
  /** Completes with the address of the uploaded picture, or with nothing when the upload was given up. */
  onUploadMedia: (picture: ImagePickerAsset) => Promise<string | undefined>;
  onStartUploadMedia: () => void;
  onCustomUploadSuccess: (url: string) => void;
  onCustomUploadFail: () => void;
};

/** Lets somebody choose a picture, for screens that upload in a way of their own. */
export function useCustomUpload({
  onUploadMedia,
  onStartUploadMedia,
  onCustomUploadSuccess,
  onCustomUploadFail,
}: CustomUpload) {
  const { openCameraAndGetFile, openGalleryAndGetFile } = useMediaPicker();

  const uploadAfter = (pick: typeof openCameraAndGetFile) => async () => {
    try {
      const picture = await pick();
      if (!picture) return;
      onStartUploadMedia();
      const url = await onUploadMedia(picture);
      if (url) onCustomUploadSuccess(url);
    } catch (error) {
      console.warn('[useCustomUpload] Upload result error:', error);
      onCustomUploadFail();
    }
  };

  return {
    cameraUpload: uploadAfter(openCameraAndGetFile),
    galleryUpload: uploadAfter(openGalleryAndGetFile),
  };
}
