import type { StyleProp, ViewStyle } from 'react-native';
import type { TextFieldProps } from '../fields/TextField';
import type { AlertOptions } from './BaseDialog';
import type { DialogSlot } from './dialogSlot';

export type PromptOptions = Omit<
  AlertOptions,
  'buttons' | 'Content' | 'renderContent' | 'onDismiss'
> & {
  submitTitle: string;
  cancelTitle: string;
  /** Its `value` is the text at the beginning. */
  textFieldProps?: TextFieldProps;
};

/** The text is as typed, blanks included. */
export type PromptResult = { type: 'cancel' } | { type: 'success'; text: string };

export type Prompt = PromptOptions & {
  onResult: (result: PromptResult) => void;
  onDismiss: () => void;
};

/** Asks for one text. However the prompt goes, there is a result. */
export function showPrompt(
  slot: DialogSlot<Prompt>,
  options: PromptOptions,
  style?: StyleProp<ViewStyle>,
) {
  let hideAlert = () => {};
  const promptResult = new Promise<PromptResult>((onResult) => {
    const onDismiss = () => onResult({ type: 'cancel' });
    hideAlert = slot.show({ ...options, onResult, onDismiss }, style);
  });
  return { hideAlert, promptResult };
}
