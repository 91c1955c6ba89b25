import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { getInertProps } from '@/platform/getInertProps';
import { inputResetStyle } from '@/ui/fields/inputResetStyle';
import { Switch } from '@/ui/fields/Switch';
import { useFocusedState } from '@/ui/fields/useFocusedState';
import { ImIcon } from '@/ui/icons/ImIcon';
import { BaseTextInput } from '@/ui/legacy/BaseTextInput';
import { Divider } from '@/ui/legacy/panelControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { Pressable, View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { innerFocusRing } from '@/ui/useFocusRing';
import { PermissionSelector } from '../access/PermissionSelector';
import type { PrivacyDetails } from '../access/useGetPrivacyDetails';

export const GroupedSection = ({ children }: { children: ReactNode }) => (
  <View style={{ backgroundColor: UIColor.white }}>{children}</View>
);

const switchColors = {
  thumbColor: UIColor.white,
  trackColor: { true: UIColor.yellow, false: UIColor.darkGray },
};

type PrivacyButtonProps = {
  privacyDetails: PrivacyDetails;
  isSelected: boolean;
  disabled: boolean;
  onPress: () => void;
};

export const PrivacyButton = ({
  privacyDetails: { icon, title, infoText },
  isSelected,
  disabled,
  onPress,
}: PrivacyButtonProps) => (
  <>
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={`${title}\n${infoText}`}
      accessibilityState={{ checked: isSelected, disabled }}
      disabled={disabled}
      className={['flex-row-natural items-center min-h-[76px] px-4 py-2', disabled && 'opacity-50']}
      style={innerFocusRing}
      onPress={() => !isSelected && onPress()}
    >
      <ImIcon name={icon} size={24} color={isSelected ? UIColor.yellow : UIColor.subtext} />
      <View className="flex-1 mx-4">
        <Text style={styles.label}>{title}</Text>
        <Text style={styles.info}>{infoText}</Text>
      </View>
      {/* The switch only shows the state, because the whole row is the button. */}
      <View pointerEvents="none" {...getInertProps(true)}>
        <Switch {...switchColors} value={isSelected} />
      </View>
    </Pressable>
    <Divider />
  </>
);

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View className="flex-row-natural items-center justify-between gap-4 min-h-14 px-4 py-2">
    <Text aria-hidden style={[styles.label, { flexShrink: 1 }]}>
      {label}
    </Text>
    {children}
  </View>
);

type SecondaryPrivacyButtonProps = {
  label: string;
  value: boolean;
  disabled: boolean;
  onChangeValue: (value: boolean) => void;
};

/** A switch for an additional option of the selected privacy type, such as "Logged in visitors only". */
export const SecondaryPrivacyButton = ({ label, ...props }: SecondaryPrivacyButtonProps) => (
  <View className={props.disabled ? 'opacity-50' : ''}>
    <Row label={label}>
      <Switch {...switchColors} {...props} accessibilityLabel={label} />
    </Row>
  </View>
);

type PasswordFieldProps = { password: string; setPassword: (password: string) => void };

export function PasswordField({ password, setPassword }: PasswordFieldProps) {
  const { __ } = useTranslation();
  const [isFocused, focusHandlers] = useFocusedState({});
  const alignEnd = useTailwind()('text-end');
  return (
    <Row label={__('Password')}>
      <BaseTextInput
        {...focusHandlers}
        accessibilityLabel="Text input field"
        placeholder={__('Enter password')}
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        value={password}
        onChangeText={setPassword}
        style={[inputResetStyle, alignEnd, styles.password, isFocused && styles.focusedPassword]}
      />
    </Row>
  );
}

export function AccessOptions(props: ComponentProps<typeof PermissionSelector>) {
  const { __ } = useTranslation();
  return (
    <Row label={__('Visitor permissions')}>
      <PermissionSelector {...props} />
    </Row>
  );
}

const styles = StyleSheet.create({
  label: { color: UIColor.body, fontSize: 14 },
  info: { color: UIColor.caption, fontSize: 12 },
  password: {
    width: '50%',
    paddingVertical: 8,
    paddingHorizontal: 0,
    fontSize: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: UIColor.borderColor,
  },
  focusedPassword: { paddingBottom: 7, borderBottomWidth: 2, borderBottomColor: UIColor.yellow },
});
