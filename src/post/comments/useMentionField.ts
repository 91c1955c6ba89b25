import { useRef, useState } from 'react';
import type { MentionSuggestion } from '@/surface/responses/mentionSuggestions';
import type { MentionInputHandle } from '@/ui/mentions/MentionInput';
import { parseMentionValue, type MentionValue, type TextRange } from '@/ui/mentions/mentionValue';

type MentionFieldOptions = {
  value: MentionValue;
  setValue: (value: MentionValue) => void;
  /** Undefined for guests, who can't mention anyone. */
  userHashid?: string;
};

/** Connects a comment's `MentionInput` with the `MentionBar` that suggests users. */
export function useMentionField({ value, setValue, userHashid }: MentionFieldOptions) {
  const input = useRef<MentionInputHandle>(null);
  const [selection, setSelection] = useState<TextRange>({ start: 0, end: 0 });
  const { plainText, parts } = parseMentionValue(value);
  const focus = () => input.current?.focus();

  return {
    focus,
    setAccessibilityFocus: () => input.current?.setAccessibilityFocus(),
    onPressSuggestion({ type, attributes }: MentionSuggestion) {
      if (!userHashid) return;
      const suggestion = {
        mentioneeId: attributes.hashid,
        mentioneeUsername: attributes.username,
        mentioneeDisplayName: attributes.displayName,
        mentionType: type,
        mentionerId: userHashid,
      };
      input.current?.onPressSuggestion({ suggestion, parts, selection });
      focus();
    },
    fieldProps: {
      ref: input,
      plainText,
      parts,
      selection,
      onChange: setValue,
      onSelectionChange: ({ nativeEvent }: { nativeEvent: { selection: TextRange } }) =>
        setSelection(nativeEvent.selection),
      autoCorrect: false,
    },
  };
}
