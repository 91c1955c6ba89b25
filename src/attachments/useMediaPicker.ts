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
type Pick = () => Promise<ImagePickerAsset | undefined>;

const stillImage = { mediaTypes: 'images' } as const;
const firstOf = ({ assets }: ImagePickerResult) => assets?.[0];

/** Lets somebody choose one picture, and uploads it if that is wanted. Without one, nothing comes back. */
export function useMediaPicker() {
  const { __ } = useTranslation();

  const askForPermission = (title: string, message: string) =>
    AlertModule.showAlert({
      emojiIcon: warningSign,
      title,
      message,
      buttons: [
        { title: __('Close') },
        { title: __('Open Settings'), onPress: () => void openAppSettings() },
      ],
    });

  const openCameraAndGetFile: Pick = async () => {
    const { granted } = await requestCameraPermissionsAsync();
    if (granted) return firstOf(await launchCameraAsync(stillImage));
    askForPermission(__('Camera permission required!'), __(cameraPermissionText));
    return undefined;
  };

  const openGalleryAndGetFile: Pick = async () => {
    const { granted } = await requestMediaLibraryPermissionsAsync();
    if (granted) return firstOf(await launchImageLibraryAsync(stillImage));
    askForPermission(__('Media library permission required!'), __(mediaLibraryPermissionText));
    return undefined;
  };

  return {
    openCameraAndGetFile,
    openGalleryAndGetFile,
    openCameraAndUpload: uploadAfter(openCameraAndGetFile),
    openGalleryAndUpload: uploadAfter(openGalleryAndGetFile),
  };
}

/** Completes with the address of the uploaded picture. */
const uploadAfter =
  (pick: Pick) =>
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
