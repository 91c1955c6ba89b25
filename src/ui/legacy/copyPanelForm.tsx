import { useState } from 'react';
import { getDeviceLocale, upperCase } from '@/i18n/locales';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { View } from '../primitives';
import { Input as PanelInput, type InputProps } from './panelForm';
import { UIColor } from './styles';
import Text from './Text';

// The panels that copy a board or a post have their own look of these controls; all others are in `panelForm`.

export { ImageButton as IconButton } from './panelForm';

export const SectionPadding = () => <View className="bg-light-ui h-0.5" />;

/** Keeps its own text: `value` is only what it begins with. */
export function Input({ value, ...props }: InputProps) {
  const [firstText] = useState(value);
  return <PanelInput {...props} defaultValue={firstText} />;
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
