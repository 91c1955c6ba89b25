import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenBack } from '@/core/navigation/useScreenBack';
import { Settings } from '@/core/Settings';
import { setAccessibilityFocus } from '@/platform/setAccessibilityFocus';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ImIcon, type ImIconName } from '@/ui/icons/ImIcon';
import Text from '@/ui/legacy/Text';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import { useThemeMatcher } from '@/ui/theme/useTheme';

const rowHeight = 72;

type ActionPanelButton = {
  title: string;
  image: ImIconName;
  action: () => void;
  testID: string;
};

type ActionPanelProps = {
  buttons: ActionPanelButton[];
  /** Called after the panel has closed so that the parent can unmount it. */
  close: () => void;
};

export function ActionPanel({ buttons, close }: ActionPanelProps) {
  const isTablet = Settings.isTablet();
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { matchThemeColor } = useThemeMatcher();
  // The phone's width in portrait, regardless of its current orientation.
  const width = Math.min(window.width, window.height);
  const panelHeight = Math.min(
    buttons.length * rowHeight + 16 + (isTablet ? 0 : bottom),
    isTablet ? window.height - 48 : window.height - 0.5625 * width,
  );
  const { opacity, height, closeThen } = usePanelAnimation(panelHeight, close);

  const isEmpty = buttons.length === 0;
  const closeIfEmpty = useEffectEvent(() => isEmpty && close());
  useEffect(() => void closeIfEmpty(), []);
  useScreenBack(closeThen);

  if (isEmpty) return null;
  return (
    <Animated.View
      accessibilityViewIsModal
      style={[styles.frame, isTablet ? styles.centre : styles.bottom, { opacity }]}
    >
      <Pressable
        accessible={false}
        focusable={false}
        testID="action-panel-backdrop"
        style={styles.backdrop}
        onPress={() => closeThen()}
      />
      <Animated.View
        style={[
          isTablet ? styles.tabletPanel : styles.phonePanel,
          { height, backgroundColor: matchThemeColor('light-ui', 'dark-ui-200') },
        ]}
      >
        {buttons.map(({ title, image, action, testID }, index) => (
          <PressableOpacity
            key={title}
            ref={index === 0 ? setAccessibilityFocus : undefined}
            accessibilityRole="button"
            accessibilityLabel={title}
            testID={testID}
            className="flex-row-natural items-center self-start"
            style={{ height: rowHeight, width: isTablet ? 240 : window.width }}
            onPress={() => closeThen(action)}
          >
            <View className="mx-4 h-14 w-14 items-center justify-center rounded-lg bg-light-ui-200 dark:bg-dark-button-hover">
              <ImIcon name={image} size={24} color={matchThemeColor('dark-text', 'light-text')} />
            </View>
            <Text style={[styles.title, { color: matchThemeColor('dark-text', 'light-text') }]}>
              {title}
            </Text>
          </PressableOpacity>
        ))}
      </Animated.View>
    </Animated.View>
  );
}

/** Dims the screen before the panel opens. `closeThen` closes the panel and then runs the action. */
function usePanelAnimation(panelHeight: number, close: () => void) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [height] = useState(() => new Animated.Value(0));
  const isClosing = useRef(false);
  const isMotionReduced = useIsMotionReduced();

  const animate = (value: Animated.Value, toValue: number, duration: number) =>
    Animated.timing(value, {
      toValue,
      duration: isMotionReduced ? 0 : duration,
      useNativeDriver: false,
    });

  const open = useEffectEvent(() =>
    Animated.sequence([animate(opacity, 1, 150), animate(height, panelHeight, 150)]).start(),
  );
  useEffect(() => open(), [panelHeight]);

  function closeThen(action?: () => void) {
    if (isClosing.current) return;
    isClosing.current = true;
    Animated.sequence([animate(height, 0, 100), animate(opacity, 0, 50)]).start(() => {
      action?.();
      close();
    });
  }

  return { opacity, height, closeThen };
}

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  bottom: { justifyContent: 'flex-end' },
  centre: { justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  phonePanel: { width: '100%', paddingTop: 8, overflow: 'hidden' },
  tabletPanel: { width: 400, paddingTop: 8, borderRadius: 8, overflow: 'hidden' },
  title: { fontSize: 16, lineHeight: 24 },
});
