import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { hintWithName } from '../fields/hintWithName';
import { useFocusAtFirst } from '../fields/useFocusAtFirst';
import { mentionStyle } from '../text/InlineHtmlText';
import { getTextStyle, type TextVariant } from '../text/textStyles';
import { useTailwind } from '../theme/TailwindContainer';
import { useThemeMatcher } from '../theme/useTheme';
import {
  generateValueFromPartsAndChangedText,
  generateValueWithAddedSuggestion,
  getMentionPartSuggestionKeywords,
  type MentionInsertion,
  type MentionPart,
  type MentionValue,
  type TextRange,
} from './mentionValue';
import { StyledTextInput } from './StyledTextInput';
import type { StyledTextInputHandle, StyledTextInputProps } from './styledTextInputProps';

export type MentionInputHandle = {
  /** Puts a person in the place of the name that is being typed. */
  onPressSuggestion: (insertion: MentionInsertion) => void;
  focus: () => void;
  /** See `goOnHere` of the platform. */
  goOnHere: () => void;
};

type MentionInputProps = Omit<
  StyledTextInputProps,
  'ref' | 'value' | 'children' | 'selection' | 'onChange' | 'onChangeText'
> & {
  ref?: Ref<MentionInputHandle>;
  /** Both as `parseMentionValue` gives them. */
  parts: MentionPart[];
  plainText: string;
  selection: TextRange;
  onChange: (value: MentionValue) => void;
  /** Told the name that is being typed behind an "@", and nothing when none is, each once the typing rests. */
  onSendMentionQuery: (keyword?: string) => void;
  textVariant?: TextVariant;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Where comments are written and edited. Its owner holds the value. */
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

  const keyword = useSettled(getMentionPartSuggestionKeywords(parts, plainText, selection));
  const sendMentionQuery = useEffectEvent(onSendMentionQuery);
  useEffect(() => sendMentionQuery(keyword), [keyword]);
  // Nobody types a name any more in a field that has gone.
  useEffect(() => () => sendMentionQuery(), []);

  // The caret belongs behind the new name. In a browser, the press on the name has taken the focus away.
  const textBehindCaret = useRef<number>(undefined);
  useEffect(() => {
    if (textBehindCaret.current === undefined) return;
    input.current?.focus(textBehindCaret.current);
    textBehindCaret.current = undefined;
  }, [plainText]);

  useFocusAtFirst(input, autoFocus);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    goOnHere: () => input.current?.goOnHere(),
    onPressSuggestion(insertion) {
      const value = generateValueWithAddedSuggestion(insertion);
      if (value === undefined) return;
      textBehindCaret.current = plainText.length - insertion.selection.end;
      onChange(value);
    },
  }));

  return (
    <View style={containerStyle}>
      <StyledTextInput
        placeholderTextColor={matchThemeColor('dark-text-300', 'light-text-300')}
        {...props}
        ref={input}
        accessibilityHint={hintWithName({ ...props, value: plainText })}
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

/** The value once it has stayed the same for a moment. */
function useSettled<Value>(value: Value): Value {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), 300);
    return () => clearTimeout(timer);
  }, [value]);
  return settled;
}
