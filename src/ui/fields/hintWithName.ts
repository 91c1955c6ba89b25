import type { TextInputProps } from 'react-native';

/**
 * The hint of a field. Android reads the text or the placeholder in the place of the label, but always the hint, unless
 * that is the label word for word.
 */
export const hintWithName = ({
  accessibilityLabel: name,
  accessibilityHint: hint = '',
  placeholder,
}: TextInputProps) => (!name || name === placeholder ? hint : `${name}: ${hint}`);
