import {
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentProps,
  type Ref,
} from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { focusField } from '@/platform/keyboard';
import { inputResetStyle } from '@/ui/fields/inputResetStyle';
import { getAccessibilityHint } from '@/ui/fields/getAccessibilityHint';
import { getTextStyle, type TextVariant } from '@/ui/text/textStyles';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';

export type TextEditorHandle = Pick<TextInput, 'focus' | 'blur'>;

/** `y` is the top of the caret's line, measured from the top of the field. */
export type CaretEvent = { selection: { cursorPosition: { y: number } } };

type TextEditorProps = Omit<
  ComponentProps<typeof TextInput>,
  'ref' | 'value' | 'onSelectionChange' | 'onSubmitEditing'
> & {
  ref?: Ref<TextEditorHandle>;
  value: string;
  variant: TextVariant;
  onChangeText: (text: string) => void;
  onSelectionChange: (event: CaretEvent) => void;
  onSubmitEditing: () => void;
};

/** A text field for a single paragraph. The return key moves to the next field and keeps the keyboard open. */
export function TextEditor({
  ref,
  value,
  variant,
  style,
  onFocus,
  onLayout,
  onChangeText,
  onSelectionChange,
  onSubmitEditing,
  ...props
}: TextEditorProps) {
  const input = useRef<TextInput>(null);
  const { matchThemeColor } = useThemeMatcher();
  const classStyle = useTailwind()('text-dark-text dark:text-light-text text-start p-0');
  const textStyle = [classStyle, getTextStyle(variant, { includeLineHeight: false }), style];
  // Android doesn't report the caret until it moves from the beginning of the text.
  const [caret, setCaret] = useState(0);
  const [isFocused, setIsFocused] = useState(false);

  useImperativeHandle(ref, () => ({
    focus: () => focusField(input.current),
    blur: () => input.current?.blur(),
  }));

  function changeText(text: string) {
    const paragraph = text.replace(/\s*[\r\n]+\s*/g, ' ');
    // In browsers, the return key adds a line break instead of submitting, so treat a typed line break as a submission.
    if (text.replace('\n', '') === value && text !== value) onSubmitEditing();
    else onChangeText(paragraph);
  }

  return (
    <View onLayout={onLayout}>
      <TextInput
        placeholderTextColor={matchThemeColor('dark-text-300', 'light-text-300')}
        accessibilityLabel={props.placeholder}
        {...props}
        ref={input}
        accessibilityHint={getAccessibilityHint({
          accessibilityLabel: props.placeholder,
          ...props,
          value,
        })}
        value={value}
        multiline
        scrollEnabled={false}
        textAlignVertical="top"
        returnKeyType="next"
        submitBehavior="submit"
        style={[textStyle, inputResetStyle]}
        onFocus={(event) => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={() => setIsFocused(false)}
        onChangeText={changeText}
        onSubmitEditing={onSubmitEditing}
        onSelectionChange={({ nativeEvent }) => setCaret(nativeEvent.selection.end)}
      />
      {/* Mount this whenever the field gets the focus, to report the caret even if it hasn't moved. Otherwise, the post
          would scroll back to the caret in another field. */}
      {isFocused && (
        <CaretMirror
          text={value}
          caret={caret}
          style={textStyle}
          lineHeight={getTextStyle(variant).lineHeight!}
          onMove={(y) => onSelectionChange({ selection: { cursorPosition: { y } } })}
        />
      )}
    </View>
  );
}

type CaretMirrorProps = {
  text: string;
  caret: number;
  style: ComponentProps<typeof Text>['style'];
  lineHeight: number;
  onMove: (y: number) => void;
};

/**
 * Finds the caret's line, because `TextInput` doesn't report it. Renders a hidden copy of the text up to the end of the
 * caret's word: the last line of the copy is the caret's line.
 */
function CaretMirror({ text, caret, style, lineHeight, onMove }: CaretMirrorProps) {
  const mirror = useRef<Text>(null);
  const reportHeight = useEffectEvent((height: number) => onMove(Math.max(0, height - lineHeight)));

  useLayoutEffect(() => {
    mirror.current?.measure((_x, _y, _width, height) => reportHeight(height));
  }, [text, caret]);

  const restOfWord = /^\S*/.exec(text.slice(caret))![0];
  return (
    <Text ref={mirror} aria-hidden style={[style, styles.mirror]}>
      {text.slice(0, caret) + restOfWord}
    </Text>
  );
}

const styles = StyleSheet.create({
  mirror: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
});
