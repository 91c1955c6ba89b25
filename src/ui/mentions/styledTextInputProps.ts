import type { ReactNode, Ref } from 'react';
import type { TextInputProps } from 'react-native';

export type StyledTextInputHandle = {
  /** Focuses the field, with the caret at the end of the text or the given number of characters before the end. */
  focus: (charactersAfterCaret?: number) => void;
  /** Moves the screen reader's focus to this field. See `setAccessibilityFocus` in `src/platform`. */
  setAccessibilityFocus: () => void;
};

export type StyledTextInputProps = Omit<TextInputProps, 'value' | 'children' | 'defaultValue'> & {
  ref?: Ref<StyledTextInputHandle>;
  value: string;
  /** The same text as `value`, with its styles. */
  children: ReactNode;
};
