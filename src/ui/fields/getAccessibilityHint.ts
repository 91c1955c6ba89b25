import type { TextInputProps } from 'react-native';

/**
 * Returns a text field's accessibility hint, including the label if Android wouldn't read it. Android reads the label
 * only for password fields, and for fields with neither text nor a placeholder. The label ends with a colon, because
 * Android skips a hint that equals the label.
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
