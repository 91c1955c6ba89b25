import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  StatusBar,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ShareManager } from '@/core/ShareManager';
import { useFormFactor } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { isIOS } from '@/platform/device';
import { setAccessibilityFocus } from '@/platform/setAccessibilityFocus';
import { useNativeDriver } from '@/platform/nativeDriver';
import { PressableOpacity, type PressableOpacityProps } from '@/ui/buttons/PressableOpacity';
import { useDoubleTapGuard } from '@/ui/dialogs/doubleTapGuard';
import { FocusAwareNavigationBar } from '@/ui/headers/FocusAwareNavigationBar';
import { ImIcon, type ImIconName } from '@/ui/icons/ImIcon';
import { processedUrl } from '@/ui/images/processedUrl';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { useAnimationDuration } from '@/ui/motion/useAnimationDuration';
import { Image, Pressable, View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';

type MediaPlayerProps = { data: { url: string }; close: () => void };

/** A full-screen image. Tapping it hides or shows the buttons. */
export function MediaPlayer({ data: { url }, close }: MediaPlayerProps) {
  const { __ } = useTranslation();
  const insets = useSafeAreaInsets();
  const isTablet = useFormFactor() === 'tablet';
  const { slide, fade, headerOpacity, isOpen, animate } = useViewerAnimation();
  const [isHeaderShown, setIsHeaderShown] = useState(true);
  const { isSharing, share } = useShareImage(url);
  useDoubleTapGuard();

  function toggleHeader() {
    animate(headerOpacity, isHeaderShown ? 0 : 1).start();
    setIsHeaderShown(!isHeaderShown);
  }

  return (
    <Animated.View
      accessibilityViewIsModal
      style={[styles.layer, { opacity: fade, transform: [{ translateY: slide }] }]}
    >
      <StatusBar hidden />
      {/* On phones, the strip behind the system's buttons is light, unlike this viewer, so make the buttons dark. */}
      {!isTablet && <FocusAwareNavigationBar style="dark" />}
      {isOpen && <Picture key={url} url={url} onPress={toggleHeader} />}
      <Animated.View
        pointerEvents={isHeaderShown ? 'auto' : 'none'}
        style={[styles.header, { paddingTop: insets.top, opacity: headerOpacity }]}
      >
        <View className="flex-row-natural justify-between">
          <HeaderButton
            ref={setAccessibilityFocus}
            icon="close"
            label={__('Close')}
            disabled={!isHeaderShown}
            onPress={() => animate(fade, 0).start(({ finished }) => finished && close())}
          />
          {isSharing ? (
            <ActivityIndicator
              color="white"
              accessibilityLabel={__('Loading')}
              style={styles.busy}
            />
          ) : (
            <HeaderButton
              icon={isIOS ? 'action_ios' : 'share'}
              label={__('Share')}
              disabled={!isHeaderShown}
              onPress={share}
            />
          )}
        </View>
      </Animated.View>
    </Animated.View>
  );
}

type HeaderButtonProps = Pick<PressableOpacityProps, 'ref'> & {
  icon: ImIconName;
  label: string;
  disabled: boolean;
  onPress: () => void;
};

const HeaderButton = ({ icon, label, ...props }: HeaderButtonProps) => (
  <PressableOpacity
    {...props}
    accessibilityRole="button"
    accessibilityLabel={label}
    className="p-4"
  >
    <ImIcon name={icon} size={24} color="white" />
  </PressableOpacity>
);

function Picture({ url, onPress }: { url: string; onPress: () => void }) {
  const { __ } = useTranslation();
  const { width, height } = useWindowDimensions();
  const [status, setStatus] = useState<'loading' | 'shown' | 'failed'>('loading');
  if (status === 'failed') {
    return (
      <TailwindContainer colorScheme="dark">
        <LoadFailure onTryAgain={() => setStatus('loading')} />
      </TailwindContainer>
    );
  }
  return (
    <Pressable
      accessibilityRole="image"
      accessibilityLabel={__('Image')}
      style={StyleSheet.absoluteFill}
      onPress={onPress}
    >
      {status === 'loading' && (
        <View className="absolute inset-0 items-center justify-center">
          <LoadingSpinner color="white" style={{ width: 46 }} />
        </View>
      )}
      <Image
        source={{ uri: processedUrl(url, { crop: 'limit', width, height }) }}
        resizeMode="contain"
        style={StyleSheet.absoluteFill}
        onLoad={() => setStatus('shown')}
        onError={() => setStatus('failed')}
      />
    </Pressable>
  );
}

/** Downloads the image so that the user can share it. Closing the viewer cancels the download. */
function useShareImage(url: string) {
  const [isSharing, setIsSharing] = useState(false);
  const download = useRef<AbortController>(null);
  useEffect(() => () => download.current?.abort(), []);

  async function share() {
    download.current = new AbortController();
    setIsSharing(true);
    await ShareManager.download(url, { signal: download.current.signal });
    setIsSharing(false);
  }
  return { isSharing, share };
}

/** Slides the viewer in from below. The image starts to load when `isOpen` turns true, after the animation. */
function useViewerAnimation() {
  const duration = useAnimationDuration(300);
  const { height } = useWindowDimensions();
  const [slide] = useState(() => new Animated.Value(height));
  const [fade] = useState(() => new Animated.Value(1));
  const [headerOpacity] = useState(() => new Animated.Value(1));
  const [isOpen, setIsOpen] = useState(false);

  const animate = (value: Animated.Value, toValue: number) =>
    Animated.timing(value, { toValue, duration, useNativeDriver });

  const open = useEffectEvent(() => {
    const opening = Animated.sequence([animate(slide, 0), Animated.delay(100)]);
    opening.start(({ finished }) => finished && setIsOpen(true));
    return () => opening.stop();
  });
  useEffect(() => open(), []);
  return { slide, fade, headerOpacity, isOpen, animate };
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 1000, backgroundColor: 'black' },
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: 'rgba(0, 0, 0, 0.54)',
  },
  busy: { width: 56 },
});
