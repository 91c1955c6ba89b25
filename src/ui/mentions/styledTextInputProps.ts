import type { ReactNode, Ref } from 'react';
import type { TextInputProps } from 'react-native';

export type StyledTextInputHandle = {
  focus: () => void;
  isFocused: () => boolean;
  setCaret: (position: number) => void;
};

export type StyledTextInputProps = Omit<TextInputProps, 'value' | 'children' | 'defaultValue'> & {
  ref?: Ref<StyledTextInputHandle>;
  value: string;
  /** The same text, as it is drawn. */
  children: ReactNode;
};
