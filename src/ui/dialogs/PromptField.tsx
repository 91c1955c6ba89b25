import { useContext, useEffect, useRef } from 'react';
import { isAndroid } from '@/platform/device';
import { SubmitContext } from './BaseDialog';
import { TextField, type TextFieldHandle, type TextFieldProps } from '../fields/TextField';

/** Android shows no keyboard for a field whose window is only just opening. */
const focusDelay = isAndroid ? 150 : 0;

/** The field of a dialog that asks for one text, ready to type in. The return key answers the dialog. */
export function PromptField({ autoFocus = true, ...props }: TextFieldProps) {
  const field = useRef<TextFieldHandle>(null);
  const submit = useContext(SubmitContext);

  useEffect(() => {
    if (!autoFocus) return;
    const timer = setTimeout(() => field.current?.focus(), focusDelay);
    return () => clearTimeout(timer);
  }, [autoFocus]);

  return <TextField returnKeyType="done" onSubmitEditing={submit} {...props} ref={field} />;
}
