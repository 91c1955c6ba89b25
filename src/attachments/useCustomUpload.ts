import type { ImagePickerAsset } from 'expo-image-picker';
import { useMediaPicker } from './useMediaPicker';

type CustomUpload = {
  /** Resolves to the uploaded picture's URL, or to undefined if the upload was cancelled. */
  onUploadMedia: (picture: ImagePickerAsset) => Promise<string | undefined>;
  onStartUploadMedia: () => void;
  onCustomUploadSuccess: (url: string) => void;
  onCustomUploadFail: () => void;
};

/** Returns functions that let the user take or pick a picture, and then upload it with `onUploadMedia`. */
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
