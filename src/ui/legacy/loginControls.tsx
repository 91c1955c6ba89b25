import { useState, type ComponentProps } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import { getDeviceLocale, upperCase } from '@/i18n/locales';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { inputResetStyle } from '../fields/inputResetStyle';
import { ImIcon } from '../icons/ImIcon';
import { View } from '../primitives';
import { BaseTextInput } from './BaseTextInput';
import { UIColor } from './styles';
import Text from './Text';

// The controls of the forms on the older login pages. Newer forms use the design kit's fields and buttons.

type ButtonProps = {
  title: string;
  uppercase?: boolean;
  action?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const getLabel = ({ title, uppercase }: Pick<ButtonProps, 'title' | 'uppercase'>) =>
  uppercase ? upperCase(title, getDeviceLocale()) : title;

export const Button = ({ action, style, testID, ...label }: ButtonProps) => (
  <PressableOpacity
    accessibilityRole="button"
    testID={testID}
    className={['min-h-10 rounded-2xl items-center justify-center', Settings.isTablet() && 'me-2']}
    style={[styles.button, style]}
    onPress={action}
  >
    <Text style={styles.buttonTitle}>{getLabel(label)}</Text>
  </PressableOpacity>
);

export const TextButton = ({ action, ...label }: Omit<ButtonProps, 'style' | 'testID'>) => (
  <PressableOpacity accessibilityRole="button" className="py-4 ps-4 pe-2 me-2" onPress={action}>
    <Text style={styles.textButtonTitle}>{getLabel(label)}</Text>
  </PressableOpacity>
);

type DividerProps = { active?: boolean; style?: StyleProp<ViewStyle> };

/** The line below a text field. Set `active` while the field is focused. */
export const Divider = ({ active = false, style }: DividerProps) => (
  <View style={[{ height: 2 }, style]}>
    <View style={active ? styles.activeLine : styles.line} />
  </View>
);

export function CheckBox({ style }: { style?: StyleProp<ViewStyle> }) {
  const { __ } = useTranslation();
  const [enabled, setEnabled] = useState(false);
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityState={{ selected: enabled }}
      hitSlop={8}
      className="flex-row-natural items-center min-h-12 flex-1"
      style={style}
      onPress={() => setEnabled(!enabled)}
    >
      <ImIcon
        name={enabled ? 'check_box' : 'check_box_outline_blank'}
        size={18}
        color={enabled ? UIColor.yellow : UIColor.caption}
        className="me-2"
      />
      <Text style={{ color: UIColor.body }}>{__("I'm beautiful")}</Text>
    </PressableOpacity>
  );
}

export const TextInput = ({ style, ...props }: ComponentProps<typeof BaseTextInput>) => (
  <BaseTextInput
    autoCorrect={false}
    underlineColorAndroid="transparent"
    {...props}
    style={[inputResetStyle, styles.textInput, style]}
  />
);

const styles = StyleSheet.create({
  button: {
    backgroundColor: UIColor.tint,
    minWidth: 106,
    boxShadow: '0 1px 0 rgba(0, 0, 0, 0.3)',
  },
  buttonTitle: { color: UIColor.white, fontSize: 13, fontWeight: 'bold', marginHorizontal: 16 },
  textButtonTitle: { color: UIColor.subtext, fontSize: 12, fontWeight: 'bold' },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: UIColor.e3 },
  activeLine: { height: 2, backgroundColor: UIColor.yellow },
  textInput: {
    minHeight: Settings.iOS() ? 40 : 44,
    fontSize: 16,
    lineHeight: 18,
    paddingTop: 14,
    paddingBottom: Settings.iOS() ? 8 : 6,
    paddingHorizontal: 0,
    margin: 0,
    borderWidth: 0,
  } satisfies TextStyle,
});
