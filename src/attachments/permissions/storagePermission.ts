import { __ } from '@/i18n/runtime';
import { androidApiLevel, type Permission, requestPermissions } from '@/platform/permissions';
import { isAndroid } from '@/platform/device';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { warningSign } from '@/ui/dialogs/warningSign';

/** The last Android API level that requires each permission. Permissions that aren't listed are never required. */
const lastApiLevels: Partial<Record<Permission, number>> = {
  'android.permission.WRITE_EXTERNAL_STORAGE': 32,
};

const shouldRequirePermissionCheck = (permission: Permission) =>
  isAndroid && androidApiLevel <= (lastApiLevels[permission] ?? 0);

export const requestReadWriteExternalStoragePermission = () =>
  requestPermission(
    ['android.permission.READ_EXTERNAL_STORAGE', 'android.permission.WRITE_EXTERNAL_STORAGE'],
    __(
      'Please make sure you have enabled Read and Write external storage permissions to use this feature.',
    ),
  );

async function requestPermission(
  permissions: Permission[],
  refusalMessage: string,
): Promise<boolean> {
  if (!permissions.some(shouldRequirePermissionCheck)) return true;
  const isGranted = await requestPermissions(permissions);
  if (!isGranted) await alertMissingPermissions(refusalMessage);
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
