import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useFormFactor } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import { keepFocusProps } from '@/platform/keepFocusProps';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Pressable, ScrollView, View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import type { BodyFormat, BodySelection } from '../body/BodySelection';
import { triggerBodyAttribute } from '../store/actions';
import { usePostModalContext } from '../store/PostModalStore';
import { useEditingPost } from '../useEditingPost';

type FormatButton = { format: BodyFormat; icon: IconName; iconSize?: number; label: string };

const textFormats: FormatButton[] = [
  { format: 'bold', icon: 'bold', label: N__('Bold') },
  { format: 'italic', icon: 'italic', label: N__('Italic') },
  { format: 'strikethrough', icon: 'strikethrough', label: N__('Strikethrough') },
  { format: 'hyperlink', icon: 'link_underlined', label: N__('Link') },
  { format: 'highlight', icon: 'highlight_text', label: N__('Highlight') },
];
const contentFormats: FormatButton[] = [
  { format: 'quote', icon: 'quote', label: N__('Quote') },
  { format: 'math', icon: 'pi', iconSize: 22, label: N__('Formula') },
  { format: 'code', icon: 'code', iconSize: 22, label: N__('Code') },
  { format: 'unorderedList', icon: 'bulleted_list', label: N__('Bulleted list') },
  { format: 'orderedList', icon: 'numbered_list', label: N__('Numbered list') },
];

export function BodyFormattingBar({ style }: { style?: StyleProp<ViewStyle> }) {
  const { bodySelection } = useEditingPost();
  const { dispatch } = usePostModalContext();
  return (
    <FormattingBar
      activeFormats={formatsIn(bodySelection)}
      onToggleAttribute={(format) => dispatch(triggerBodyAttribute(format))}
      style={style}
    />
  );
}

function formatsIn(selection: BodySelection | null): ReadonlySet<BodyFormat> {
  const attributes = selection?.attributes ?? {};
  const formats = Object.keys(attributes) as BodyFormat[];
  return new Set(formats.filter((format) => attributes[format]));
}

type FormattingBarProps = {
  activeFormats: ReadonlySet<BodyFormat>;
  onToggleAttribute: (format: BodyFormat) => void;
  style?: StyleProp<ViewStyle>;
};

export function FormattingBar({ activeFormats, onToggleAttribute, style }: FormattingBarProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const isPhone = useFormFactor() === 'mobile';

  const buttons = (group: FormatButton[]) =>
    group.map(({ format, label, ...button }) => (
      <FormattingButton
        key={format}
        {...button}
        accessibilityLabel={__(label)}
        active={activeFormats.has(format)}
        onPress={() => onToggleAttribute(format)}
      />
    ));

  // In right-to-left languages, mirror the scroll view so that it starts at the right. Mirror its content back so that
  // the icons aren't reversed.
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      style={[tailwind('h-12 w-full bg-light-button-muted dark:bg-dark-button-muted'), style]}
    >
      <ScrollView
        horizontal
        scrollEnabled={isPhone}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        className="flip-natural"
        contentContainerClassName="flex-grow justify-center"
      >
        <View className="flex-row-natural items-center gap-x-3 px-3 flip-natural">
          {buttons(textFormats)}
          <View className="w-hairline h-6 bg-dark-text-400 dark:bg-light-text-400" />
          {buttons(contentFormats)}
        </View>
      </ScrollView>
    </Animated.View>
  );
}

type FormattingButtonProps = {
  icon: IconName;
  iconSize?: number;
  accessibilityLabel: string;
  active: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

function FormattingButton({ icon, iconSize = 18, active, style, ...props }: FormattingButtonProps) {
  const { matchThemeColor } = useThemeMatcher();
  const color = active
    ? matchThemeColor('selection-light', 'selection-dark')
    : matchThemeColor('dark-text-100', 'light-text-100');
  return (
    <Pressable
      {...props}
      {...keepFocusProps}
      accessibilityRole="button"
      accessibilityState={{ selected: active }}
      hitSlop={resolveHitSlop(32)}
      className="w-8 h-8 items-center justify-center"
      style={({ pressed }) => [pressed && { opacity: 0.4 }, style]}
    >
      <Icon name={icon} size={iconSize} color={color} />
    </Pressable>
  );
}
