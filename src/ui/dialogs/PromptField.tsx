import { useContext } from 'react';
import { SubmitContext } from './BaseDialog';
import { TextField, type TextFieldProps } from '../fields/TextField';

/** The field of a dialog that asks for one text, ready to type in. The return key answers the dialog. */
export function PromptField({ autoFocus = true, ...props }: TextFieldProps) {
  const submit = useContext(SubmitContext);
  return (
    <TextField autoFocus={autoFocus} returnKeyType="done" onSubmitEditing={submit} {...props} />
  );
}
