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
  /** The `value` is only the initial text. */
  textFieldProps?: TextFieldProps;
};

/** `text` is exactly what the user typed, including spaces at either end. */
export type PromptResult = { type: 'cancel' } | { type: 'success'; text: string };

export type Prompt = PromptOptions & {
  onResult: (result: PromptResult) => void;
  onDismiss: () => void;
};

/** Asks the user to enter text. `promptResult` always resolves, even if the prompt is dismissed or replaced. */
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
