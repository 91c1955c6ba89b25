import type { PressableStateCallbackType, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Pressable, type PressableProps } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import type { TextVariant } from '@/ui/text/textStyles';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { innerFocusRing } from '@/ui/useFocusRing';

type StateStyle<Style> =
  StyleProp<Style> | ((state: PressableStateCallbackType) => StyleProp<Style>);

type ExpandedPostMenuItemViewProps = Omit<PressableProps, 'children' | 'style'> & {
  icon: IconName;
  iconSize?: number;
  iconStyle?: StateStyle<TextStyle>;
  title: string;
  titleVariant?: TextVariant;
  titleStyle?: StateStyle<TextStyle>;
  style?: StateStyle<ViewStyle>;
};

export function ExpandedPostMenuItemView({
  icon,
  iconSize = 24,
  iconStyle,
  title,
  titleVariant = 'body-copy',
  titleStyle,
  style,
  ...props
}: ExpandedPostMenuItemViewProps) {
  const tailwind = useTailwind();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      {...props}
      className="flex-row-natural items-center gap-3 min-h-11 px-3 rounded-xl"
      style={(state) => [
        innerFocusRing,
        state.pressed && tailwind('bg-light-ui-200 dark:bg-dark-ui-200'),
        typeof style === 'function' ? style(state) : style,
      ]}
    >
      {(state) => (
        <>
          <Icon
            name={icon}
            size={iconSize}
            className="flip-natural"
            style={[
              typeof iconStyle === 'function' ? iconStyle(state) : iconStyle,
              state.pressed && tailwind('text-selection-light dark:text-selection-dark'),
            ]}
          />
          <AppText
            variant={titleVariant}
            className="flex-shrink"
            style={typeof titleStyle === 'function' ? titleStyle(state) : titleStyle}
          >
            {title}
          </AppText>
        </>
      )}
    </Pressable>
  );
}
