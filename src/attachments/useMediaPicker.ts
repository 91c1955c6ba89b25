import {
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { useTranslation } from '@/i18n/IntlProvider';
import { cameraPermissionText, mediaLibraryPermissionText } from '@/i18n/texts';
import { openAppSettings } from '@/platform/links';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { warningSign } from '@/ui/dialogs/warningSign';
import { uploadImage } from './uploadFile';

type UploadCallbacks = { onStartUploading: () => void; onEndUploading?: () => void };
type PickImage = () => Promise<ImagePickerAsset | undefined>;

const stillImage = { mediaTypes: 'images' } as const;
const firstOf = ({ assets }: ImagePickerResult) => assets?.[0];

/**
 * Returns functions that let the user take or pick a picture. They resolve to undefined if the user cancels or doesn't
 * grant access.
 */
export function useMediaPicker() {
  const { __ } = useTranslation();

  const showPermissionAlert = (title: string, message: string) =>
    AlertModule.showAlert({
      emojiIcon: warningSign,
      title,
      message,
      buttons: [
        { title: __('Close') },
        { title: __('Open Settings'), onPress: () => void openAppSettings() },
      ],
    });

  const openCameraAndGetFile: PickImage = async () => {
    const { granted } = await requestCameraPermissionsAsync();
    if (granted) return firstOf(await launchCameraAsync(stillImage));
    showPermissionAlert(__('Camera permission required!'), __(cameraPermissionText));
    return undefined;
  };

  const openGalleryAndGetFile: PickImage = async () => {
    const { granted } = await requestMediaLibraryPermissionsAsync();
    if (granted) return firstOf(await launchImageLibraryAsync(stillImage));
    showPermissionAlert(__('Media library permission required!'), __(mediaLibraryPermissionText));
    return undefined;
  };

  return {
    openCameraAndGetFile,
    openGalleryAndGetFile,
    openCameraAndUpload: uploadAfter(openCameraAndGetFile),
    openGalleryAndUpload: uploadAfter(openGalleryAndGetFile),
  };
}

/**
 * Returns a function that uploads the picked picture and resolves to its URL. It resolves to undefined if the user
 * doesn't pick a picture or if the upload fails.
 */
const uploadAfter =
  (pick: PickImage) =>
  async ({ onStartUploading, onEndUploading }: UploadCallbacks): Promise<string | undefined> => {
    const image = await pick();
    if (!image) return undefined;
    onStartUploading();
    try {
      return await uploadImage(image);
    } catch (error) {
      console.warn('[useMediaPicker][uploadMedia] Upload result error:', error);
      return undefined;
    } finally {
      onEndUploading?.();
    }
  };
