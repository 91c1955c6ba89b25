import { useContext } from 'react';
import { SubmitContext } from './BaseDialog';
import { TextField, type TextFieldProps } from '../fields/TextField';

/** The text field of a prompt. It has the focus when the prompt opens, and the return key submits the prompt. */
export function PromptField({ autoFocus = true, ...props }: TextFieldProps) {
  const submit = useContext(SubmitContext);
  return (
    <TextField autoFocus={autoFocus} returnKeyType="done" onSubmitEditing={submit} {...props} />
  );
}
