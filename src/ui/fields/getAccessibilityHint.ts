import type { TextInputProps } from 'react-native';

/**
 * Returns the accessibility hint of a text field. Android always reads the hint, but reads the label only of a password
 * field, or if there is neither text nor a placeholder. In all other cases, the label is therefore added to the hint.
 * The colon is needed because Android skips a hint that equals the label.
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
