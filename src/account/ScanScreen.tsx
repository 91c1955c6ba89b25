import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import type { ScreenProps } from '@/core/navigation/routes';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import { cameraPermissionText } from '@/i18n/texts';
import { handleLink } from '@/links/handleLink';
import { openCorkel } from '@/links/openCorkel';
import { useIsAppActive } from '@/platform/appState';
import { isIOS } from '@/platform/device';
import { openAppSettings } from '@/platform/links';
import { QrCamera, useCameraPermissions } from '@/platform/qrCamera';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { TextButton } from '@/ui/buttons/TextButton';
import { FocusAwareNavigationBar } from '@/ui/headers/FocusAwareNavigationBar';
import { FocusAwareStatusBar } from '@/ui/headers/FocusAwareStatusBar';
import { ImIcon } from '@/ui/icons/ImIcon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { LastScannedCode } from './LastScannedCode';

const statusTexts = {
  waiting: N__('No QR code detected.'),
  reading: N__('QR code detected.'),
  opened: N__('QR code detected.'),
  failed: N__('Invalid QR code detected.'),
};

export function ScanScreen({ route, navigation }: ScreenProps<'ScanScreen'>) {
  const { __ } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const isFocused = useIsScreenFocused();
  const [permission, requestPermission] = useCameraPermissions();
  const isAppActive = useIsAppActive();
  const [status, setStatus] = useState<keyof typeof statusTexts>('waiting');
  const [lastCode] = useState(() => new LastScannedCode());

  const askForCamera = useEffectEvent(() => void requestPermission());
  useEffect(() => {
    // Wait a moment so that the user sees this screen before the permission prompt.
    delayVisualFeedback(() => askForCamera());
  }, []);

  // When the user returns from another screen or app, the camera may still see the last code. Mark it as seen so that
  // it isn't scanned again.
  useEffect(() => {
    if (isFocused && isAppActive) lastCode.markSeen();
  }, [isFocused, isAppActive, lastCode]);

  // If the user leaves the screen while a board is opening, `openCorkel` never resolves. Start scanning again when they
  // return.
  useOnReturn(() => {
    if (status !== 'reading') return;
    lastCode.clear();
    setStatus('waiting');
  });

  function handleCode(text: string) {
    if (lastCode.isStillInView(text) || status === 'reading') return;
    lastCode.markSeen(text);
    void openCode(text);
  }

  async function openCode(text: string) {
    setStatus('reading');
    const page = route.params?.guest ? 'accessGuest' : 'accessUser';
    try {
      if (await openCorkel({ url: text, page })) {
        // If the board is archived, `openCorkel` shows an alert instead of opening it. This screen then keeps the
        // focus, so continue scanning.
        return setStatus(navigation.isFocused() ? 'waiting' : 'opened');
      }
      setStatus('waiting');
    } catch (error) {
      console.warn('[ScanScreen] The code does not open a board:', error);
      setStatus('failed');
    }
    void handleLink(text);
  }

  return (
    <View className="flex-1 bg-black" onAccessibilityEscape={() => navigation.goBack()}>
      <FocusAwareStatusBar barStyle="light-content" />
      <FocusAwareNavigationBar style="light" />
      {isFocused && permission?.granted && (
        <QrCamera
          ratio="16:9"
          onRead={status === 'opened' ? undefined : handleCode}
          style={StyleSheet.absoluteFill}
        />
      )}
      {!permission?.granted && (
        <View className="absolute inset-0 items-center justify-center gap-6 p-8">
          <AppText variant="body-copy" className="text-center text-corkel-pink">
            {__(cameraPermissionText)}
          </AppText>
          {permission?.canAskAgain ? (
            <TextButton
              title={__('Request permission')}
              buttonStyle="primary"
              onPress={() => void requestPermission()}
            />
          ) : (
            isIOS && (
              <TextButton
                title={__('Tap to open settings')}
                buttonStyle="primary"
                onPress={() => void openAppSettings()}
              />
            )
          )}
        </View>
      )}
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={__('Close')}
        className="absolute left-3 rounded-xl p-3"
        style={[styles.dimmed, { top }]}
        onPress={() => navigation.goBack()}
      >
        <ImIcon name="close" size={25} color="white" />
      </PressableOpacity>
      {permission?.granted && (
        <View
          accessibilityLiveRegion="polite"
          className="absolute min-h-12 w-72 items-center justify-center self-center rounded-full px-4"
          style={[styles.dimmed, { bottom: 32 + bottom }]}
        >
          <AppText variant="body-sm" className="text-center text-white">
            {__(statusTexts[status])}
          </AppText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ dimmed: { backgroundColor: 'rgba(0, 0, 0, 0.5)' } });
