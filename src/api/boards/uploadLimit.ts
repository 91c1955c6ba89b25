import type { StoredUser } from '@/core/store/appSlice';
import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';
import type { Board } from './Board';

const megabyte = 1024 * 1024;
// Files may exceed the advertised limit by this many bytes.
const tolerance = megabyte;
const defaultBoardLimit = 250 * megabyte;
const defaultUserMegabytes = 25;

/** Returns the board's file size limit in bytes. */
export const getMaxWallUploadSize = (corkel: Board): number =>
  (corkel.upload_limit || defaultBoardLimit) + tolerance;

/** Returns the user's or the board's file size limit, whichever is larger. */
export function getUploadLimit(corkel: Board, user?: StoredUser | null) {
  const maxUserUploadSize =
    (user?.quota?.advertized_max_upload_megabytes || defaultUserMegabytes) * megabyte + tolerance;
  const maxUploadSize = Math.max(getMaxWallUploadSize(corkel), maxUserUploadSize);
  return {
    /** In bytes. Files must be smaller than this. */
    maxUploadSize,
    advertisedMegabytes: Math.floor((maxUploadSize - tolerance) / megabyte),
  };
}

/** Returns whether a file is too large to upload. If it is, first shows an alert and waits until the user closes it. */
export async function checkIfUploadExceedsMaxQuota(
  size: number,
  corkel: Board,
  user?: StoredUser | null,
): Promise<boolean> {
  const { advertisedMegabytes, maxUploadSize } = getUploadLimit(corkel, user);
  if (size < maxUploadSize) return false;

  await showUploadAlert(advertisedMegabytes, Math.ceil(size / megabyte));
  return true;
}

/** Shows an alert that a file is too large, and resolves when the user closes it. Both sizes are in megabytes. */
export const showUploadAlert = (
  advertisedMaxFileSize: number,
  currentUploadFileSize: number,
): Promise<void> =>
  new Promise((resolve) =>
    showSystemAlert(
      __('Uh Oh!'),
      __(
        'This corkel has a file size limit of %{advertisedMaxFileSize}MB. The file you are trying to upload is %{currentUploadFileSize}MB in size.',
        { advertisedMaxFileSize, currentUploadFileSize },
      ),
      [{ text: __('Dismiss'), onPress: resolve }],
      { cancelable: true, onDismiss: resolve },
    ),
  );
