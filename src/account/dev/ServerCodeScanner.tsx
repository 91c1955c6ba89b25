/*
 * Renders a button that opens and closes a camera view for scanning a server's QR code.
 * `handleCode` passes each code to `parseServerCode`: a server closes the scanner and goes to
 * `onRead`, while an error message goes to `onProblem` and leaves the scanner open. The measured
 * width of the view is the target of its animated height, so it unfolds into a square and folds
 * back to 0.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import type { ServerConfig } from '@/core/Servers';
import { cameraPermissionText } from '@/i18n/texts';
import { QrCamera, useCameraPermissions } from '@/platform/qrCamera';
import { QuarnelButton } from '@/ui/buttons/QuarnelButton';
import { Icon } from '@/ui/icons/Icon';
import { useAnimationDuration } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { parseServerCode } from './customServers';

const pauseAfterProblem = 1000;

type Props = {
  onRead: (server: ServerConfig) => void;
  onProblem: (text: string) => void;
};

export function ServerCodeScanner({ onRead, onProblem }: Props) {
  const isFocused = useIsScreenFocused();
  const [permission, requestPermission] = useCameraPermissions();
  const [isScanning, setIsScanning] = useState(false);
  // A ref instead of state, because the next call of `handleCode` must see the change at once and
  // nothing on the screen depends on it.
  const isPaused = useRef(false);
  const [width, setWidth] = useState(0);
  const height = useAnimatedHeight(isScanning ? width : 0);

  function toggle() {
    // Ends a pause from an earlier scan, so that a reopened scanner reads codes immediately.
    isPaused.current = false;
    setIsScanning(!isScanning);
    // `isScanning` still has its value from before the toggle here, so permission is requested on
    // opening, not on closing.
    if (!isScanning && !permission?.granted) void requestPermission();
  }

  function handleCode(text: string) {
    if (isPaused.current) return;
    const result = parseServerCode(text);
    // An error message is a string and a server is an object, so the type alone tells success from
    // failure.
    if (typeof result !== 'string') {
      setIsScanning(false);
      onRead(result);
      return;
    }
    // The code is still in view and would be rejected again immediately, so pause the scanner.
    isPaused.current = true;
    setTimeout(() => (isPaused.current = false), pauseAfterProblem);
    onProblem(result);
  }

  // The camera is mounted only while scanning with permission on a focused screen, so it goes away
  // when the screen loses focus. As long as `permission` is missing, neither the camera nor the
  // permission text appears.
  return (
    <View>
      <QuarnelButton
        buttonStyle={isScanning ? 'destructive' : 'secondary'}
        className="flex-row-natural items-center gap-2 self-center rounded-full px-5 py-2"
        onPress={toggle}
      >
        {({ color }) => (
          <>
            {!isScanning && <Icon name="qr" size={24} color={color} />}
            <AppText variant="body-bold" style={{ color }}>
              {isScanning ? 'Cancel scanning' : 'Scan QR Code'}
            </AppText>
          </>
        )}
      </QuarnelButton>
      <Animated.View
        onLayout={({ nativeEvent }) => setWidth(Math.ceil(nativeEvent.layout.width))}
        style={{ height, marginTop: 16, borderRadius: 16, overflow: 'hidden' }}
      >
        {isScanning && isFocused && permission?.granted && (
          <QrCamera ratio="1:1" onRead={handleCode} style={{ flex: 1 }} />
        )}
        {isScanning && permission && !permission.granted && (
          <AppText variant="body-copy" className="p-4 text-center">
            {cameraPermissionText}
          </AppText>
        )}
      </Animated.View>
    </View>
  );
}

function useAnimatedHeight(toValue: number): Animated.Value {
  const duration = useAnimationDuration(300);
  // The initializer runs once, so the same `Animated.Value` lasts for the component's lifetime and
  // a new target animates from the current height.
  const [height] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver can't animate layout properties such as height, so this runs in
    // JavaScript.
    Animated.timing(height, { toValue, duration, useNativeDriver: false }).start();
  }, [height, toValue, duration]);
  return height;
}
