import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { SendIntentAndroid } from '@/core/native/SendIntentAndroid';
import type { ScreenProps } from '@/core/navigation/routes';
import { showMessage } from '@/core/requests/alerts';
import { Settings } from '@/core/Settings';
import { selectToken } from '@/core/store/selectors';
import { whileSameUser } from '@/core/whileSameScreen';
import { useTranslation } from '@/i18n/IntlProvider';
import { isAndroid, isIOS } from '@/platform/device';
import { localFiles } from '@/platform/localFiles';
import { printFile } from '@/platform/print';
import { shareFile } from '@/platform/shareSheet';
import { showSystemAlert } from '@/platform/systemAlert';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';
import { type PageMessage, WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { downloadExport } from './downloadExport';
import { getExportedFileName, getFileExtension, isSpreadsheet } from './exportedFile';

type ExportedFile = { location: string; name: string; url: string };

/** Exports a board as a file, and shares or prints it. */
export function ShareScreen({ navigation, route }: ScreenProps<'ShareScreen'>) {
  const { __ } = useTranslation();
  const { corkel, uri = '', ext = '', type = 'share' } = route.params;
  const token = useSelector(selectToken);
  const isFileUrl = isSpreadsheet(uri);
  const [status, setStatus] = useState<'waiting' | 'downloading' | 'failed'>('waiting');

  const action = type === 'share' ? __('Share') : __('Print');
  useLayoutEffect(() => {
    navigation.setOptions({ title: action });
  }, [navigation, action]);

  /** Closes this screen, unless a link has opened another one on top of it. */
  function close() {
    if (navigation.isFocused()) navigation.goBack();
  }

  async function shareOrPrint({ location, name, url }: ExportedFile) {
    try {
      const copy = await localFiles.copyToCache(location, name);
      if (type === 'print') await printFile(url, copy);
      else await shareFile(copy, action);
    } finally {
      // On iOS, this screen also shows the spreadsheet, so keep it open for the user to read.
      if (!(isIOS && isSpreadsheet(name))) close();
    }
  }

  function showSavedAlert(file: ExportedFile) {
    const openFolder = () => {
      void SendIntentAndroid.openDownloadsFolder();
      close();
    };
    showSystemAlert(
      __('File Saved'),
      __('The file has been saved to your downloads folder.'),
      [
        { text: __('Open downloads folder'), onPress: openFolder },
        {
          text: action,
          onPress: () =>
            void shareOrPrint(file).catch((error) =>
              console.warn('[ShareScreen] Failed to share the file:', error),
            ),
        },
      ],
      // The file is already saved, so the user may also close the alert with the back button.
      { cancelable: true, onDismiss: close },
    );
  }

  /**
   * Resolves once this screen has the focus so that its alerts don't appear over another screen. Never resolves if the
   * screen has closed.
   */
  const waitForFocus = () =>
    new Promise<void>((resolve) => {
      if (navigation.isFocused()) return resolve();
      const stopListening = navigation.addListener('focus', () => {
        stopListening();
        resolve();
      });
    });

  async function exportFile(url: string, extension: string) {
    setStatus('downloading');
    try {
      const name = getExportedFileName(String(corkel.name ?? ''), extension);
      const download = downloadExport(url, name).finally(waitForFocus);
      const location = await whileSameUser(download);
      const file = { location, name, url };
      setStatus('waiting');
      if (isAndroid) showSavedAlert(file);
      else await shareOrPrint(file);
    } catch (error) {
      console.warn('[ShareScreen] Encountered error:', error);
      setStatus('failed');
      void showMessage(error);
    }
  }

  const exportFromUrl = () => void exportFile(uri, getFileExtension(uri));
  const startExport = useEffectEvent(exportFromUrl);
  useEffect(() => {
    if (!isSpreadsheet(uri)) return;
    const timer = setTimeout(() => startExport());
    return () => clearTimeout(timer);
  }, [uri]);

  function onMessage({ data }: PageMessage) {
    if (data?.message_type !== 'corkel_export_result') return;
    void exportFile(String(data.url), String(data.extension ?? ext));
  }

  if (status === 'failed') {
    // Download a spreadsheet again. Any other file is created by the web page, so reload the page to get a new file.
    const tryAgain = isFileUrl ? exportFromUrl : () => setStatus('waiting');
    return <LoadFailure reason="File could not be downloaded." onTryAgain={tryAgain} />;
  }
  return (
    <View className="flex-1 bg-light-ui dark:bg-dark-ui">
      {!(isFileUrl && isAndroid) && (
        <WebViewAndroid
          uri={uri}
          token={token}
          userAgent={Settings.USER_AGENT}
          accessibilityLabel={action}
          startInLoadingState
          javaScriptEnabled
          scalesPageToFit
          onMessage={onMessage}
        />
      )}
      {status === 'downloading' && <LoadingSpinnerOverlay />}
    </View>
  );
}
