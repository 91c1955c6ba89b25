import type { StoredUser } from '@/core/store/appState';
import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';
import type { Board } from './Board';

const megabyte = 1024 * 1024;
// A file may be a little larger than people are told.
const slack = megabyte;
const defaultBoardLimit = 250 * megabyte;
const defaultUserMegabytes = 25;

/** In bytes. */
export const getMaxWallUploadSize = (corkel: Board): number =>
  (corkel.upload_limit || defaultBoardLimit) + slack;

/** The larger one of the board's and the person's. */
export function getUploadLimit(corkel: Board, user?: StoredUser | null) {
  const maxUserUploadSize =
    (user?.quota?.advertized_max_upload_megabytes || defaultUserMegabytes) * megabyte + slack;
  const maxUploadSize = Math.max(getMaxWallUploadSize(corkel), maxUserUploadSize);
  return {
    /** In bytes; a file must be smaller. */
    maxUploadSize,
    /** What people are told. */
    advertisedMegabytes: Math.floor((maxUploadSize - slack) / megabyte),
  };
}

/** Whether a file is too large for the board. If so, the person has been told when this completes. */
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

/** Both sizes are in megabytes. */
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
