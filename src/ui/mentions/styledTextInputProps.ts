import type { ReactNode, Ref } from 'react';
import type { TextInputProps } from 'react-native';

export type StyledTextInputHandle = {
  /** Whoever comes to a text goes on with it: behind its end, or so many characters before that. */
  focus: (textBehindCaret?: number) => void;
  /** See `goOnHere` of the platform. */
  goOnHere: () => void;
};

export type StyledTextInputProps = Omit<TextInputProps, 'value' | 'children' | 'defaultValue'> & {
  ref?: Ref<StyledTextInputHandle>;
  value: string;
  /** The same text, as it is drawn. */
  children: ReactNode;
};
