import type { TextInputProps } from 'react-native';

/**
 * The hint of a field. Android always reads it, but the label only of a password and where there is neither a text nor
 * a placeholder. A hint that is the label word for word is passed over, too.
 */
export function hintWithName({
  accessibilityLabel: name,
  accessibilityHint: hint = '',
  value,
  placeholder,
  secureTextEntry,
}: TextInputProps) {
  const heard = secureTextEntry ? name : value || placeholder || name;
  return !name || heard === name ? hint : `${name}: ${hint}`;
}
