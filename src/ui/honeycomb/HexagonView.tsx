import type { ComponentType } from 'react';
import {
  Animated,
  Pressable,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { usePressedState } from '../motion/usePressedState';
import { useThemeMatcher } from '../theme/useTheme';
import { useFocusRing } from '../useFocusRing';

export const hexagonAspectRatio = 0.875;

const outline =
  'M25.31 1.3L36.94 8.44Q41.5 11.24 41.5 16.86V31.14Q41.5 36.76 36.94 39.56L25.31 46.7' +
  'Q20.75 49.3 16.19 46.7L4.56 39.56Q0 36.76 0 31.14V16.86Q0 11.24 4.56 8.44L16.19 1.3Q20.75 -1.3 25.31 1.3Z';

const AnimatedPath = Animated.createAnimatedComponent(Path);

export type HexagonColor = string | Animated.AnimatedInterpolation<string>;

export const useDefaultHexagonColor = () => useThemeMatcher().matchTheme('#F6F6F6', '#2C2C2C');

/**
 * Whether the honeycomb's progress has reached the hexagon. If the progress is animated, this is an animated number
 * from 0 to 1.
 */
export type HexagonFillState = boolean | Animated.AnimatedInterpolation<number>;

export type HexagonViewProps = Pick<PressableProps, 'accessibilityLabel' | 'hitSlop'> & {
  color?: HexagonColor;
  pressedColor?: HexagonColor;
  /** If set, the hexagon is a button. */
  onPress?: PressableProps['onPress'];
  renderContent?: ComponentType<{ pressed: boolean; active: HexagonFillState }>;
  active?: HexagonFillState;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

export function HexagonView({
  color,
  pressedColor,
  onPress,
  active = false,
  renderContent: Content,
  contentContainerStyle,
  style,
  ...props
}: HexagonViewProps) {
  const defaultColor = useDefaultHexagonColor();
  const { pressed, ...pressHandlers } = usePressedState();
  const [isFocusShown, focusHandlers] = useFocusRing({});
  const focusColor = useThemeMatcher().matchThemeColor('selection-light', 'selection-dark');
  const normalColor = color ?? defaultColor;

  const picture = (
    <>
      <Svg viewBox="0 0 42 48" width="100%" height="100%">
        <AnimatedPath
          d={outline}
          fill={pressed ? (pressedColor ?? normalColor) : normalColor}
          stroke={isFocusShown ? focusColor : undefined}
          strokeWidth={4}
        />
      </Svg>
      {Content && (
        <View style={[StyleSheet.absoluteFill, styles.content, contentContainerStyle]}>
          <Content pressed={pressed} active={active} />
        </View>
      )}
    </>
  );

  if (!onPress) return <View style={[styles.hexagon, style]}>{picture}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      onPress={onPress}
      {...pressHandlers}
      {...focusHandlers}
      style={[styles.hexagon, styles.button, style]}
    >
      {picture}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  hexagon: { aspectRatio: hexagonAspectRatio },
  button: { outlineStyle: 'solid', outlineWidth: 0 }, // the hexagon's outline shows the focus instead
  content: { alignItems: 'center', justifyContent: 'center' },
});
