import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextProps, type ViewStyle } from 'react-native';
import { Settings } from '@/core/Settings';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { upperCase } from '@/i18n/locales';
import { PressableOpacity, type PressableOpacityProps } from '../buttons/PressableOpacity';
import { inputResetStyle } from '../fields/inputResetStyle';
import { getAccessibilityHint } from '../fields/getAccessibilityHint';
import { WrappingPlaceholderInput } from '../fields/WrappingPlaceholderInput';
import { useFocusedState } from '../fields/useFocusedState';
import { ImIcon, type ImIconName } from '../icons/ImIcon';
import { View } from '../primitives';
import { innerFocusRing } from '../useFocusRing';
import { BaseTextInput } from './BaseTextInput';
import { Divider as FieldLine } from './loginControls';
import { UIColor } from './styles';
import Text from './Text';

// The controls of the older board panels: white rows on a light background, in both colour schemes. The panels for
// copying a board or post have their own versions of some controls.

type SectionHeaderProps = Omit<TextProps, 'style' | 'children'> & {
  text: string;
  /** Called when the help button is pressed. If omitted, there is no help button. */
  info?: () => void;
};

export function SectionHeader({ text, info, ...props }: SectionHeaderProps) {
  const { __ } = useTranslation();
  return (
    <View className="flex-row-natural items-end justify-between px-4 py-2 mt-4">
      <Text {...props} style={styles.sectionTitle}>
        {text}
      </Text>
      {info && (
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={__('Info')}
          hitSlop={16}
          onPress={info}
        >
          <ImIcon name="help_outline" size={16} color={UIColor.caption} />
        </PressableOpacity>
      )}
    </View>
  );
}

export const SectionPadding = () => <View style={{ height: 4, backgroundColor: UIColor.white }} />;

export const SectionSpacer = ({ height = 96 }: { height?: number }) => <View style={{ height }} />;

export const Divider = () => (
  <View style={{ backgroundColor: UIColor.white }}>
    <View className="mx-4 h-hairline" style={{ backgroundColor: UIColor.borderColor }} />
  </View>
);

type RowProps = Omit<PressableOpacityProps, 'children' | 'style'> & {
  icon: ImIconName;
  tint?: string;
  iconClassName: string;
  children: ReactNode;
};

const Row = ({
  icon,
  tint = UIColor.caption,
  iconClassName,
  className,
  children,
  ...props
}: RowProps) => (
  <PressableOpacity
    accessibilityRole="button"
    {...props}
    className={['flex-row-natural', className]}
    style={[{ backgroundColor: UIColor.white }, innerFocusRing]}
  >
    <ImIcon name={icon} size={26} color={tint} className={iconClassName} />
    {children}
  </PressableOpacity>
);

type ImageButtonProps = {
  icon: ImIconName;
  tint?: string;
  text: string;
  detail?: string;
  action: () => void;
};

export const ImageButton = ({
  action,
  text,
  detail,
  ...props
}: ImageButtonProps & Pick<RowProps, 'accessibilityState'>) => (
  <Row
    {...props}
    iconClassName="ms-2 me-4"
    className={['p-2', detail === undefined && 'items-center']}
    pressedOpacity={1}
    onPress={action}
  >
    <View className="flex-shrink me-2">
      <Text style={{ color: UIColor.body }}>{text}</Text>
      {detail !== undefined && <Text style={styles.detail}>{detail}</Text>}
    </View>
  </Row>
);

type ChoiceProps = { selected: boolean; action: () => void; text: string };

export const CheckButton = ({
  selected,
  detail = '',
  ...props
}: ChoiceProps & { detail?: string }) => (
  <ImageButton
    {...props}
    detail={detail}
    icon={selected ? 'check_box' : 'check_box_outline_blank'}
    tint={selected ? UIColor.yellow : undefined}
    accessibilityState={{ selected }}
  />
);

export const SelectButton = ({ selected, action, text }: ChoiceProps) => (
  <Row
    icon={selected ? 'radio_button_checked' : 'radio_button_unchecked'}
    tint={selected ? UIColor.yellow : undefined}
    iconClassName="mx-4"
    className="min-h-[60px] items-center"
    pressedOpacity={1}
    accessibilityState={{ selected }}
    onPress={action}
  >
    <Text style={{ color: UIColor.body, flexShrink: 1 }}>{text}</Text>
  </Row>
);

export const IconButton = ({ action, text, ...props }: Omit<ImageButtonProps, 'detail'>) => (
  <Row {...props} iconClassName="mx-4" className="min-h-12 items-center" onPress={action}>
    <View className="ms-2 flex-shrink">
      <Text style={{ color: UIColor.body, fontSize: 16 }}>{text}</Text>
    </View>
  </Row>
);

export type InputProps = Omit<ComponentProps<typeof BaseTextInput>, 'style'> & {
  label: string;
  /** The style of the frame, not of the text. */
  style?: StyleProp<ViewStyle>;
};

export function Input({ label, style, ...props }: InputProps) {
  const [isFocused, focusHandlers] = useFocusedState(props);
  return (
    <View className="pt-6 px-4 pb-4" style={[{ backgroundColor: UIColor.white }, style]}>
      <Text style={{ color: UIColor.caption, fontSize: 11 }}>{label}</Text>
      <BaseTextInput
        accessibilityLabel={label}
        accessibilityHint={getAccessibilityHint({ accessibilityLabel: label, ...props })}
        autoComplete="off"
        textContentType="none"
        returnKeyType={Settings.iOS() ? 'default' : 'none'}
        {...props}
        {...focusHandlers}
        style={[inputResetStyle, styles.input]}
      />
      <FieldLine active={isFocused} />
    </View>
  );
}

type SearchBarProps = ComponentProps<typeof BaseTextInput> & {
  clear?: () => void;
  /** Shows an "Add" button instead of the clear button. */
  onPressAdd?: () => void;
};

export function SearchBar({ clear, onPressAdd, style, ...props }: SearchBarProps) {
  const { __ } = useTranslation();
  const [isFocused, focusHandlers] = useFocusedState(props);
  return (
    <View
      className={[
        'flex-row-natural items-center justify-between mx-2 mb-2 rounded',
        !onPressAdd && 'pe-10',
      ]}
      style={[styles.searchBar, isFocused && styles.focusedSearchBar]}
    >
      <View className="flex-1">
        <BaseTextInput
          Input={WrappingPlaceholderInput}
          role="searchbox"
          accessibilityLabel="Search bar"
          returnKeyType="search"
          {...props}
          {...focusHandlers}
          style={[inputResetStyle, styles.searchInput, style]}
        />
      </View>
      {onPressAdd ? (
        <TextButton text={__('Add')} action={onPressAdd} />
      ) : (
        <RoundedCloseButton action={clear} />
      )}
    </View>
  );
}

type TextButtonProps = { text: string; color?: string; disabled?: boolean; action: () => void };

export function TextButton({ text, color = UIColor.tint, disabled, action }: TextButtonProps) {
  const { standard } = useLocale();
  return (
    <PressableOpacity
      accessibilityRole="button"
      disabled={disabled}
      className="items-center justify-center py-2 px-4 rounded-sm"
      style={disabled && { opacity: 0.3 }}
      onPress={action}
    >
      <Text style={{ color, fontSize: 14, fontWeight: '700' }}>{upperCase(text, standard)}</Text>
    </PressableOpacity>
  );
}

export function RoundedCloseButton({ action }: { action?: () => void }) {
  const { __ } = useTranslation();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={__('Cancel search')}
      hitSlop={9}
      className="absolute end-[7px] rounded-full w-[26px] h-[26px] items-center justify-center"
      style={{ top: Settings.iOS() ? 7 : 13, backgroundColor: 'rgba(0,0,0,0.3)' }}
      onPress={action}
    >
      <ImIcon name="close" size={18} color={UIColor.white} />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  sectionTitle: { color: UIColor.caption, fontSize: 14, lineHeight: 20, flexShrink: 1 },
  detail: { color: UIColor.caption, fontSize: 12 },
  input: {
    fontSize: 16,
    lineHeight: 20,
    paddingVertical: 8,
    paddingHorizontal: 0,
  },
  searchBar: {
    backgroundColor: UIColor.background.white,
    minHeight: Settings.iOS() ? 40 : 50,
  },
  focusedSearchBar: { outlineStyle: 'solid', outlineWidth: 2, outlineColor: UIColor.yellow },
  searchInput: {
    paddingVertical: Settings.iOS() ? 8 : 4,
    paddingHorizontal: 12,
  },
});
