import { useContext } from 'react';
import { SubmitContext } from './BaseDialog';
import { TextField, type TextFieldProps } from '../fields/TextField';

/** A prompt's text field. It is focused when the prompt opens, and the return key submits the prompt. */
export function PromptField({ autoFocus = true, ...props }: TextFieldProps) {
  const submit = useContext(SubmitContext);
  return (
    <TextField autoFocus={autoFocus} returnKeyType="done" onSubmitEditing={submit} {...props} />
  );
}
