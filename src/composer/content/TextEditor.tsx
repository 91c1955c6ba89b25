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
import { framedInputStyle } from '@/ui/fields/framedInputStyle';
import { hintWithName } from '@/ui/fields/hintWithName';
import { getTextStyle, type TextVariant } from '@/ui/text/textStyles';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';

export type TextEditorHandle = Pick<TextInput, 'focus' | 'blur'>;

/** Where the caret's line begins, below the top of the field. */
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

/** A text of one paragraph, which wraps. The return key leads on, and the keyboard stays. */
export function TextEditor({
  ref,
  value,
  variant,
  style,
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
  const [caret, setCaret] = useState<number>();

  useImperativeHandle(ref, () => ({
    focus: () => focusField(input.current),
    blur: () => input.current?.blur(),
  }));

  function changeText(text: string) {
    const paragraph = text.replace(/\s*[\r\n]+\s*/g, ' ');
    // A browser types the return key as a line break.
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
        accessibilityHint={hintWithName({ accessibilityLabel: props.placeholder, ...props, value })}
        value={value}
        multiline
        scrollEnabled={false}
        textAlignVertical="top"
        returnKeyType="next"
        submitBehavior="submit"
        style={[textStyle, framedInputStyle]}
        onChangeText={changeText}
        onSubmitEditing={onSubmitEditing}
        onSelectionChange={({ nativeEvent }) => setCaret(nativeEvent.selection.end)}
      />
      {caret !== undefined && (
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
 * A text input does not tell on which line its caret stands. So the text is drawn once more, unseen, up to the end of
 * the caret's word: the last line of that is the caret's.
 */
function CaretMirror({ text, caret, style, lineHeight, onMove }: CaretMirrorProps) {
  const mirror = useRef<Text>(null);
  const tell = useEffectEvent((height: number) => onMove(Math.max(0, height - lineHeight)));

  useLayoutEffect(() => {
    mirror.current?.measure((_x, _y, _width, height) => tell(height));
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
