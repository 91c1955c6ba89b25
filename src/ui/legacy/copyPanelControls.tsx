import { useState } from 'react';
import { getDeviceLocale, upperCase } from '@/i18n/locales';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { View } from '../primitives';
import { Input as PanelInput, type InputProps } from './panelControls';
import { UIColor } from './styles';
import Text from './Text';

// The panels for copying a board or post have their own versions of these controls.

export { ImageButton as IconButton } from './panelControls';

export const SectionPadding = () => <View className="bg-light-ui h-0.5" />;

/** An uncontrolled input: `value` is only the initial text. */
export function Input({ value, ...props }: InputProps) {
  const [initialText] = useState(value);
  return <PanelInput {...props} defaultValue={initialText} />;
}

export const TextButton = ({ text, action }: { text: string; action: () => void }) => (
  <PressableOpacity
    accessibilityRole="button"
    className="items-center justify-center py-2 px-4 rounded-sm"
    style={{ backgroundColor: UIColor.white, boxShadow: '1px 2px 1px rgba(0, 0, 0, 0.2)' }}
    onPress={action}
  >
    <Text>{upperCase(text, getDeviceLocale())}</Text>
  </PressableOpacity>
);
