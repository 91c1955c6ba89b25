import type { TextInputProps } from 'react-native';

/**
 * Returns the accessibility hint of a text field, preceded by the label if Android wouldn't read the label. Android
 * always reads the hint, but reads the label only of a password or of a field without text and placeholder. It also
 * skips a hint that equals the label, hence the colon.
 */
export function getAccessibilityHint({
  accessibilityLabel: label,
  accessibilityHint: hint = '',
  value,
  placeholder,
  secureTextEntry,
}: TextInputProps) {
  const spokenText = secureTextEntry ? label : value || placeholder || label;
  return !label || spokenText === label ? hint : `${label}: ${hint}`;
}
