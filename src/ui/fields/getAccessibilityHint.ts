import type { TextInputProps } from 'react-native';

/**
 * Returns a text field's accessibility hint, with the label added if Android wouldn't read it otherwise. Android reads
 * the label only of a password field, or if there is neither text nor a placeholder. It also skips a hint that equals
 * the label, so the label ends with a colon.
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
