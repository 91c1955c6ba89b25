import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFormFactor } from '@/core/layout/useLayout';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { setAccessibilityFocus } from '@/platform/setAccessibilityFocus';
import { useNativeDriver } from '@/platform/nativeDriver';
import { ImIcon } from '@/ui/icons/ImIcon';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { TextButton } from '@/ui/legacy/copyPanelControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import type { RemakePhase } from './useRemake';

type RemakeProgressProps = {
  phase: Exclude<RemakePhase, 'options'>;
  /**
   * Whether the service has accepted the remake. If so, the user can leave, and will get an email when the new board is
   * ready.
   */
  isAccepted: boolean;
  /** The URL of the original board's wallpaper. */
  image: string;
  close: () => void;
};

/** Covers the board while the service remakes it, and shows an error if that fails. */
export function RemakeProgress({ phase, isAccepted, image, close }: RemakeProgressProps) {
  const { top } = useSafeAreaInsets();
  const isTablet = useFormFactor() === 'tablet';

  return (
    <View accessibilityViewIsModal style={styles.layer}>
      <ProcessedExpoImage
        source={{ uri: image }}
        contentFit="cover"
        priority="high"
        style={StyleSheet.absoluteFill}
      />
      {phase !== 'failed' && <ProgressBand />}
      <View
        // Screen readers read the title when it appears, but not when its text changes in the slow phase, so announce
        // that change.
        accessibilityLiveRegion={phase === 'slow' ? 'polite' : 'none'}
        className="p-4 justify-end gap-2"
        style={[
          styles.card,
          isTablet ? styles.tabletCard : { marginTop: 96 + top },
          { backgroundColor: cardColors[phase] },
        ]}
      >
        {phase === 'failed' ? (
          <ErrorContent />
        ) : (
          <ProgressContent isSlow={phase === 'slow'} isAccepted={isAccepted} />
        )}
        {phase !== 'running' && <BackToBoardButton close={close} />}
      </View>
    </View>
  );
}

const cardColors = { running: UIColor.white, slow: UIColor.orange, failed: UIColor.alertRed };

function ProgressContent({ isSlow, isAccepted }: { isSlow: boolean; isAccepted: boolean }) {
  const { __ } = useTranslation();
  return (
    <>
      <View className="flex-row-natural">
        <ActivityIndicator
          accessibilityLabel={__('Loading')}
          size="large"
          color={isSlow ? UIColor.white : UIColor.caption}
        />
      </View>
      <CardText
        isInverse={isSlow}
        title={isSlow ? __('Remake is taking a while') : __('Remake in progress')}
        detail={
          isSlow && isAccepted
            ? __("You can leave this page. We will email you when it's done.")
            : __('It can take up to a minute. Keep those creative juices flowing!')
        }
      />
    </>
  );
}

function ErrorContent() {
  const { __ } = useTranslation();
  return (
    <>
      <View className="flex-row-natural">
        <View className="w-12 h-12 rounded-full items-center justify-center" style={styles.mood}>
          <ImIcon name="mood_bad" size={24} color={UIColor.white} />
        </View>
      </View>
      <CardText
        isInverse
        title={__('Remake made a wrong turn')}
        detail={__(
          "We have taken note of this issue. We'll get to the bottom of this and let you know when things are fixed. Sorry about this!",
        )}
      />
    </>
  );
}

type CardTextProps = { isInverse: boolean; title: string; detail: string };

const CardText = ({ isInverse, title, detail }: CardTextProps) => (
  <View>
    <Text
      ref={setAccessibilityFocus}
      style={[styles.title, { color: isInverse ? UIColor.inverseBody : UIColor.body }]}
    >
      {title}
    </Text>
    <Text style={{ color: isInverse ? UIColor.inverseBody : UIColor.caption, fontSize: 14 }}>
      {detail}
    </Text>
  </View>
);

function BackToBoardButton({ close }: { close: () => void }) {
  const { __ } = useTranslation();
  return (
    <View className="flex-row-natural">
      <TextButton text={__('Go back to original corkel')} action={close} />
    </View>
  );
}

const progressBandWidth = 20;

/** A band that moves across the picture in a loop. */
function ProgressBand() {
  const { width } = useWindowDimensions();
  const { rtl } = useLocale();
  const isMotionReduced = useIsMotionReduced();
  const [pan] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (isMotionReduced) return;
    const loop = Animated.loop(
      Animated.timing(pan, { toValue: 1, duration: 3000, useNativeDriver }),
    );
    loop.start();
    return () => loop.stop();
  }, [pan, isMotionReduced]);

  const translateX = pan.interpolate({
    inputRange: rtl ? [1, 0] : [0, 1],
    outputRange: [-progressBandWidth, width + progressBandWidth],
  });
  return <Animated.View style={[styles.band, { transform: [{ translateX }] }]} />;
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    zIndex: 1000,
    overflow: 'hidden',
    backgroundColor: UIColor.darkGray,
  },
  band: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: progressBandWidth,
    backgroundColor: UIColor.inverseMutedCaption,
  },
  card: { minHeight: 156 },
  tabletCard: { width: 480, marginVertical: 'auto', alignSelf: 'center' },
  mood: { backgroundColor: UIColor.lightYellow },
  title: { fontSize: 16, fontWeight: '700' },
});
