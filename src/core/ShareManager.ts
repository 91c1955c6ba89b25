import { isIOS } from '@/platform/device';
import type { DownloadOptions } from '@/platform/downloadOptions';
import { downloadFile } from '@/platform/downloads';
import { shareFile } from '@/platform/shareSheet';
import { __ } from '@/i18n/runtime';
import { fetchAndRead } from './connection/fetchAndRead';
import { getDownloadName } from './getDownloadName';
import { SendIntentAndroid } from './native/SendIntentAndroid';
import { showMessage } from './requests/alerts';

export const ShareManager = {
  getFileDetails: (address: string) =>
    fetchAndRead(address, { method: 'HEAD' }, ({ ok, headers }) =>
      // Some hosts serve a file but refuse HEAD requests for it. Ignore the headers of a refusal, because they describe
      // the error instead of the file.
      getDownloadName(address, {
        disposition: ok ? headers.get('Content-Disposition') : null,
        type: ok ? headers.get('Content-Type') : null,
      }),
    ),

  /** Downloads a file and opens the share menu for it. Shows an alert if this fails, unless it was cancelled. */
  async download(address: string, options: DownloadOptions = {}): Promise<void> {
    try {
      const { name } = await ShareManager.getFileDetails(address);
      await ShareManager.share(await downloadFile(address, name, options));
    } catch (error) {
      if (!options.signal?.aborted) ShareManager.error(error);
    }
  },

  share: async (localPath: string): Promise<void> =>
    isIOS ? ShareManager.shareiOS(localPath) : ShareManager.shareAndroid(localPath),

  shareiOS: (localPath: string) => shareFile(localPath, __('Share')),

  shareAndroid: async (localPath: string) =>
    localPath.endsWith('.pdf')
      ? SendIntentAndroid.sendPdf({ localPath })
      : SendIntentAndroid.sendImage({ localPath }),

  error(error: unknown) {
    if ((error as Error | undefined)?.message !== 'canceled') void showMessage(error);
  },
};
