/*
 * Draws one toast and animates it in, out and to a new position when its neighbours change. The
 * type picks a set of background classes, and the optional icon and button are placed around the
 * text. The component keeps no state: what happens on a press is decided by the handlers it
 * receives.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { Icon, type IconName } from '../icons/Icon';
import { useAnimatedLayout } from '../motion/useAnimatedLayout';
import { Pressable, View } from '../primitives';
import { AppText, type AppTextProps } from '../text/AppText';
import { useTailwind } from '../theme/TailwindContainer';
import { useThemeMatcher } from '../theme/useTheme';

/**
 * What a caller can set when showing a toast. The handler for pressing the toast itself is not
 * among these options.
 */
export type NotificationOptions = {
  text: string;
  type?: 'default' | 'error';
  icon?: IconName;
  /**
   * Has its own handler, separate from the `onPress` of the whole toast.
   */
  button?: { title: string; onPress: () => void };
  /**
   * Leaves out the props that the toast sets itself, so callers can't replace its text style or
   * content.
   */
  textProps?: Omit<AppTextProps, 'variant' | 'className' | 'children'>;
  /**
   * Applied to the outer, full-width view after its padding, not to the coloured box.
   */
  style?: StyleProp<ViewStyle>;
};

/**
 * `normal` and `pressed` colour the box, and `badge` the circle behind the icon. For errors,
 * pressing swaps the light and dark theme's colours. Every type needs an entry here, because the
 * lookup has no fallback.
 */
const backgrounds = {
  default: {
    normal: 'bg-selection-light dark:bg-selection-dark',
    pressed: 'bg-grape-600 dark:bg-canary-400',
    badge: 'bg-dark-text-400 dark:bg-light-text-400',
  },
  error: {
    normal: 'bg-danger-100 dark:bg-scarlet-600',
    pressed: 'bg-scarlet-600 dark:bg-danger-100',
    badge: 'bg-light-modal dark:bg-dark-text-400',
  },
};

/**
 * Adds the required handler for a press on the toast, which comes from whoever renders it.
 */
type NotificationItemProps = NotificationOptions & { onPress: () => void };

/** A toast: a short message with an optional button. */
export function NotificationItem({
  text,
  type = 'default',
  icon,
  button,
  textProps,
  style,
  onPress,
}: NotificationItemProps) {
  const tailwind = useTailwind();
  const { matchThemeColor } = useThemeMatcher();
  // With reduced motion these take 1 ms, so the toast still enters and leaves through the same
  // props.
  const { Layout, FadeInUp, FadeOutUp } = useAnimatedLayout();
  const { normal, pressed, badge } = backgrounds[type];

  // The outer view is wider than the centred box. `box-none` lets touches beside the box reach the
  // app below, while the box and its button still respond. On an error toast, the icon gets the
  // same colour name for both themes.
  return (
    <Animated.View
      entering={FadeInUp}
      exiting={FadeOutUp}
      layout={Layout}
      pointerEvents="box-none"
      style={[tailwind('px-4'), style]}
    >
      <Pressable
        accessibilityRole="none"
        className="flex-row-natural items-center px-3.5 py-2.5 rounded-lg self-center"
        style={(state) => tailwind(state.pressed ? pressed : normal)}
        onPress={onPress}
      >
        {icon && (
          <View
            className={`me-2 aspect-square w-5 items-center justify-center rounded-full ${badge}`}
          >
            <Icon
              name={icon}
              size={12}
              color={matchThemeColor(
                'light-text-100',
                type === 'error' ? 'light-text-100' : 'dark-text-100',
              )}
            />
          </View>
        )}
        <AppText
          {...textProps}
          variant="body-sm"
          className="text-light-text-100 dark:text-dark-text-100 flex-shrink"
        >
          {text}
        </AppText>
        {button && (
          <PressableOpacity
            accessibilityRole="button"
            hitSlop={12}
            className={[
              'ms-2',
              // On the red of an error toast, the title would be unreadable without its own background.
              type === 'error' &&
                '-my-0.5 -me-1.5 px-2 py-0.5 rounded-md bg-light-modal dark:bg-white dark:bg-opacity-50',
            ]}
            onPress={button.onPress}
          >
            <AppText variant="body-sm-bold" className="text-light-text-200 dark:text-dark-text-200">
              {button.title}
            </AppText>
          </PressableOpacity>
        )}
      </Pressable>
    </Animated.View>
  );
}
