import { __ } from '@/i18n/runtime';
import { androidLevel, type Permission, requestPermissions } from '@/platform/permissions';
import { isAndroid } from '@/platform/device';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { warningSign } from '@/ui/dialogs/warningSign';

/** The last level of Android on which a permission must be asked for; without one it never needs to be. */
const lastLevels: Partial<Record<Permission, number>> = {
  'android.permission.WRITE_EXTERNAL_STORAGE': 32,
};

const shouldRequirePermissionCheck = (permission: Permission) =>
  isAndroid && androidLevel <= (lastLevels[permission] ?? 0);

/** Whether the app may write to the storage that all apps share. Whoever refused has been told what is missing. */
export const requestReadWriteExternalStoragePermission = () =>
  requestPermission(
    ['android.permission.READ_EXTERNAL_STORAGE', 'android.permission.WRITE_EXTERNAL_STORAGE'],
    __(
      'Please make sure you have enabled Read and Write external storage permissions to use this feature.',
    ),
  );

async function requestPermission(permissions: Permission[], refusal: string): Promise<boolean> {
  if (!permissions.some(shouldRequirePermissionCheck)) return true;
  const isGranted = await requestPermissions(permissions);
  if (!isGranted) await alertMissingPermissions(refusal);
  return isGranted;
}

const alertMissingPermissions = (message: string) =>
  new Promise<void>((resolve) => {
    AlertModule.showAlert({
      emojiIcon: warningSign,
      title: __('Missing Permission'),
      message,
      buttons: [{ title: __('Dismiss'), onPress: () => resolve() }],
      onDismiss: resolve,
    });
  });
