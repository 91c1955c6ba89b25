import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { SendIntentAndroid } from '@/core/native/SendIntentAndroid';
import type { ScreenProps } from '@/core/navigation/routes';
import { showMessage } from '@/core/requests/alerts';
import { Settings } from '@/core/Settings';
import { selectToken } from '@/core/store/selectors';
import { whileSamePerson } from '@/core/whileHere';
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
import { exportedFileName, extensionOf, isDirectFile } from './exportedFile';

/** Where a finished export lies: on the device, and in the web. */
type ExportedFile = { location: string; name: string; address: string };

/** Makes a file of a board, and hands it to another app or to a printer. */
export function ShareScreen({ navigation, route }: ScreenProps<'ShareScreen'>) {
  const { __ } = useTranslation();
  const { corkel, uri = '', ext = '', type = 'share' } = route.params;
  const token = useSelector(selectToken);
  const isDirect = isDirectFile(uri);
  const [status, setStatus] = useState<'waiting' | 'downloading' | 'failed'>('waiting');

  const action = type === 'share' ? __('Share') : __('Print');
  useLayoutEffect(() => {
    navigation.setOptions({ title: action });
  }, [navigation, action]);

  async function deliver({ location, name, address }: ExportedFile) {
    try {
      const copy = await localFiles.copyToCache(location, name);
      if (type === 'print') await printFile(address, copy);
      else await shareFile(copy, action);
    } finally {
      // iOS shows such a file in the page, and the person may want to read it.
      if (!(isIOS && isDirectFile(name)) && navigation.isFocused()) navigation.goBack();
    }
  }

  /** Android keeps the file where the person finds it, and asks what else to do with it. */
  function offer(file: ExportedFile) {
    const openFolder = () => {
      void SendIntentAndroid.openDownloadsFolder();
      navigation.goBack();
    };
    showSystemAlert(__('File Saved'), __('The file has been saved to your downloads folder.'), [
      { text: __('Open downloads folder'), onPress: openFolder },
      {
        text: action,
        onPress: () =>
          void deliver(file).catch((error) => console.warn('[ShareScreen] not delivered:', error)),
      },
    ]);
  }

  /** What opened over this screen meanwhile is not disturbed, and whoever has left hears nothing. */
  const untilInFront = () =>
    new Promise<void>((resolve) => {
      if (navigation.isFocused()) return resolve();
      const stopListening = navigation.addListener('focus', () => {
        stopListening();
        resolve();
      });
    });

  async function exportFile(address: string, extension: string) {
    setStatus('downloading');
    try {
      const name = exportedFileName(String(corkel.name ?? ''), extension);
      const download = downloadExport(address, name).finally(untilInFront);
      const location = await whileSamePerson(download);
      const file = { location, name, address };
      setStatus('waiting');
      if (isAndroid) offer(file);
      else await deliver(file);
    } catch (error) {
      console.warn('[ShareScreen] Encountered error:', error);
      setStatus('failed');
      void showMessage(error);
    }
  }

  const exportDirectFile = () => void exportFile(uri, extensionOf(uri));
  const beginDirectFile = useEffectEvent(exportDirectFile);
  useEffect(() => {
    if (!isDirectFile(uri)) return;
    const timer = setTimeout(() => beginDirectFile());
    return () => clearTimeout(timer);
  }, [uri]);

  function onMessage({ data }: PageMessage) {
    if (data?.message_type !== 'corkel_export_result') return;
    void exportFile(String(data.url), String(data.extension ?? ext));
  }

  if (status === 'failed') {
    // The page, shown anew, makes another file.
    const tryAgain = isDirect ? exportDirectFile : () => setStatus('waiting');
    return <LoadFailure reason="File could not be downloaded." onTryAgain={tryAgain} />;
  }
  return (
    <View className="flex-1 bg-light-ui dark:bg-dark-ui">
      {!(isDirect && isAndroid) && (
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
