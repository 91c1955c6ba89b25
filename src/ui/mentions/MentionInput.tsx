import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { useDebounce } from '@/core/useDebounce';
import { getAccessibilityHint } from '../fields/getAccessibilityHint';
import { useAutoFocus } from '../fields/useAutoFocus';
import { mentionStyle } from '../text/InlineHtmlText';
import { getTextStyle, type TextVariant } from '../text/textStyles';
import { useTailwind } from '../theme/TailwindContainer';
import { useThemeMatcher } from '../theme/useTheme';
import {
  generateValueFromPartsAndChangedText,
  generateValueWithAddedSuggestion,
  getMentionPartSuggestionKeywords,
  type MentionInsertion,
  type TextSegment,
  type MentionValue,
  type TextRange,
} from './mentionValue';
import { StyledTextInput } from './StyledTextInput';
import type { StyledTextInputHandle, StyledTextInputProps } from './styledTextInputProps';

export type MentionInputHandle = {
  /** Inserts a mention in place of the name that is being typed. */
  onPressSuggestion: (insertion: MentionInsertion) => void;
  focus: () => void;
  /** Moves the screen reader's focus to this field. See `setAccessibilityFocus` in `src/platform`. */
  setAccessibilityFocus: () => void;
};

type MentionInputProps = Omit<
  StyledTextInputProps,
  'ref' | 'value' | 'children' | 'selection' | 'onChange' | 'onChangeText'
> & {
  ref?: Ref<MentionInputHandle>;
  /** `parts` and `plainText` come from `parseMentionValue`. */
  parts: TextSegment[];
  plainText: string;
  selection: TextRange;
  onChange: (value: MentionValue) => void;
  /**
   * Called shortly after the user changes the name that follows an "@". `keyword` is this name, or undefined if there
   * is none at the caret.
   */
  onSendMentionQuery: (keyword?: string) => void;
  textVariant?: TextVariant;
  containerStyle?: StyleProp<ViewStyle>;
};

export function MentionInput({
  ref,
  parts,
  plainText,
  selection,
  onChange,
  onSendMentionQuery,
  textVariant = 'body-copy',
  containerStyle,
  autoFocus = false,
  style,
  ...props
}: MentionInputProps) {
  const input = useRef<StyledTextInputHandle>(null);
  const tailwind = useTailwind();
  const { matchThemeColor } = useThemeMatcher();

  const keyword = useDebounce(getMentionPartSuggestionKeywords(parts, plainText, selection), 300);
  const sendMentionQuery = useEffectEvent(onSendMentionQuery);
  useEffect(() => sendMentionQuery(keyword), [keyword]);
  // Clear the query when the field disappears so that no suggestions remain visible.
  useEffect(() => () => sendMentionQuery(), []);

  // Put the caret after the new mention, and focus the field again, because pressing a suggestion blurs it in browsers.
  const charactersAfterCaret = useRef<number>(undefined);
  useEffect(() => {
    if (charactersAfterCaret.current === undefined) return;
    input.current?.focus(charactersAfterCaret.current);
    charactersAfterCaret.current = undefined;
  }, [plainText]);

  useAutoFocus(input, autoFocus);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    setAccessibilityFocus: () => input.current?.setAccessibilityFocus(),
    onPressSuggestion(insertion) {
      const value = generateValueWithAddedSuggestion(insertion);
      if (value === undefined) return;
      charactersAfterCaret.current = plainText.length - insertion.selection.end;
      onChange(value);
    },
  }));

  return (
    <View style={containerStyle}>
      <StyledTextInput
        placeholderTextColor={matchThemeColor('dark-text-300', 'light-text-300')}
        {...props}
        ref={input}
        accessibilityHint={getAccessibilityHint({ ...props, value: plainText })}
        value={plainText}
        style={[
          tailwind('text-dark-text dark:text-light-text text-start p-0'),
          getTextStyle(textVariant, { includeLineHeight: false }),
          style,
        ]}
        onChangeText={(text) =>
          onChange(generateValueFromPartsAndChangedText(parts, plainText, text))
        }
      >
        {parts.map(({ text, data }, index) => (
          <Text key={`${index}-${data?.mentioneeId ?? 'pattern'}`} style={data && mentionStyle}>
            {text}
          </Text>
        ))}
      </StyledTextInput>
    </View>
  );
}
