import {
  useImperativeHandle,
  useRef,
  useState,
  type ComponentType,
  type ReactElement,
  type Ref,
} from 'react';
import {
  TextInput,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { isReactElement } from '@/core/isReactElement';
import { useTranslation } from '@/i18n/IntlProvider';
import { keepFocus } from '@/platform/keepFocus';
import { focusField } from '@/platform/keyboard';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { Icon } from '../icons/Icon';
import { layerStyles, View, type ClassName } from '../primitives';
import { AppText } from '../text/AppText';
import { secondaryText } from '../text/secondaryText';
import { getTextStyle, type TextVariant } from '../text/textStyles';
import { useTailwind } from '../theme/TailwindContainer';
import { useThemeMatcher } from '../theme/useTheme';
import { framedInputStyle } from './framedInputStyle';
import { hintWithName } from './hintWithName';
import { useErrorMessage } from './useErrorMessage';
import { useFocusAtFirst } from './useFocusAtFirst';
import { useFocusedState } from './useFocusedState';

/** A finger that moves further, in points, drags something. */
const tapReach = 10;

type FieldFlags = { focused: boolean; disabled: boolean; errored: boolean };

export type TextFieldHandle = Pick<TextInput, 'focus' | 'blur' | 'clear' | 'isFocused'>;

type Editing = { focused: boolean; empty: boolean };

/** When the clear button shows. */
const clearButtonModes = {
  never: () => false,
  'unless-editing': ({ focused }: Editing) => !focused,
  'while-editing': ({ focused }: Editing) => focused,
  always: () => true,
  'when-not-empty': ({ empty }: Editing) => !empty,
};

export type TextFieldProps = Omit<TextInputProps, 'style' | 'clearButtonMode'> & {
  ref?: Ref<TextFieldHandle>;
  className?: ClassName;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  TextFieldComponent?: ComponentType<TextInputProps & { ref?: Ref<TextInput> }>;
  disabled?: boolean;
  /** The look of a refused text, where no message is needed. */
  errored?: boolean;
  errorMessage?: string;
  clearButtonMode?: keyof typeof clearButtonModes;
  /** In place of the clear glyph. */
  clearButtonTitle?: string;
  clearButtonTextVariant?: TextVariant;
  LeadingContent?: ReactElement;
  TrailingContent?: ReactElement | ComponentType<FieldFlags>;
};

function borderClass({ focused, disabled, errored }: FieldFlags) {
  if (disabled) return 'border-gray-100 dark:border-gray-700';
  if (errored) return 'border-danger-100';
  if (focused) return 'border-selection-light dark:border-selection-dark';
  return 'border-dark-text-100 dark:border-light-text-100';
}

export function TextField({
  ref,
  className,
  style,
  inputStyle,
  TextFieldComponent = TextInput,
  multiline = false,
  disabled = false,
  editable = true,
  errored = false,
  errorMessage,
  clearButtonMode = 'never',
  clearButtonTitle,
  clearButtonTextVariant = 'body-sm-bold',
  LeadingContent,
  TrailingContent,
  autoFocus = false,
  onChangeText,
  ...props
}: TextFieldProps) {
  const input = useRef<TextInput>(null);
  useFocusAtFirst(input, autoFocus);
  const touchedAt = useRef({ pageX: 0, pageY: 0 });
  const [focused, focusHandlers] = useFocusedState(props);
  const [empty, setEmpty] = useState(!(props.value ?? props.defaultValue));
  const [knownValue, setKnownValue] = useState(props.value);
  if (props.value !== knownValue) {
    setKnownValue(props.value);
    setEmpty(!props.value);
  }
  const [contentHeight, setContentHeight] = useState(20);
  const tailwind = useTailwind();
  const { matchThemeColor } = useThemeMatcher();
  const { message, marginStyle } = useErrorMessage(errorMessage);

  function clear() {
    input.current?.clear();
    setEmpty(true);
  }
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    clear,
    isFocused: () => input.current?.isFocused() ?? false,
  }));

  const flags = { focused, disabled, errored };
  const hasClearButton = clearButtonModes[clearButtonMode]({ focused, empty });

  return (
    <View
      className={[
        'flex-row-natural items-center gap-x-2 px-3 border-2 rounded-2xl bg-light-ui dark:bg-dark-ui',
        borderClass({ ...flags, errored: errored || Boolean(errorMessage) }),
        !multiline && 'min-h-10 py-1.5',
      ]}
      style={[
        multiline && { height: contentHeight + 20 },
        marginStyle,
        // Here, so that a caller's height wins.
        layerStyles(tailwind, className),
        style,
      ]}
    >
      {LeadingContent}
      {/* No pressable, which a window would give the focus to in the place of the input. */}
      <View
        className="flex-1 self-stretch justify-center"
        aria-disabled={disabled}
        onStartShouldSetResponder={() => !disabled}
        onResponderGrant={({ nativeEvent: { pageX, pageY } }) => {
          touchedAt.current = { pageX, pageY };
        }}
        onResponderRelease={({ nativeEvent: { pageX, pageY } }) => {
          const { current: start } = touchedAt;
          // In a browser the field also hears the end of a drag that has moved the sheet around it.
          const isTap = Math.hypot(pageX - start.pageX, pageY - start.pageY) < tapReach;
          if (isTap) focusField(input.current);
        }}
      >
        <TextFieldComponent
          placeholderTextColor={
            disabled
              ? matchThemeColor('dark-text-400', 'light-text-400')
              : matchThemeColor('dark-text-300', 'light-text-300')
          }
          {...props}
          {...focusHandlers}
          ref={input}
          accessibilityHint={hintWithName(props)}
          multiline={multiline}
          editable={editable && !disabled}
          textAlignVertical={multiline ? 'center' : undefined}
          style={[
            getTextStyle('body-copy', { includeLineHeight: false }),
            tailwind(
              'text-start p-0',
              disabled
                ? 'text-dark-text-400 dark:text-light-text-400'
                : 'text-dark-text-100 dark:text-light-text-100',
            ),
            framedInputStyle,
            inputStyle,
          ]}
          onContentSizeChange={({ nativeEvent }) =>
            setContentHeight(nativeEvent.contentSize.height)
          }
          onChangeText={(text) => {
            onChangeText?.(text);
            setEmpty(text === '');
          }}
        />
      </View>
      {hasClearButton && (
        <ClearButton
          title={clearButtonTitle}
          variant={clearButtonTextVariant}
          disabled={disabled}
          onPress={() => {
            onChangeText?.('');
            clear();
          }}
        />
      )}
      {TrailingContent &&
        (isReactElement(TrailingContent) ? TrailingContent : <TrailingContent {...flags} />)}
      {message}
    </View>
  );
}

type ClearButtonProps = {
  title?: string;
  variant: TextVariant;
  disabled: boolean;
  onPress: () => void;
};

function ClearButton({ title, variant, ...props }: ClearButtonProps) {
  const { __ } = useTranslation();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={title ?? __('Clear text')}
      hitSlop={7}
      {...keepFocus}
      {...props}
    >
      {title ? (
        <AppText variant={variant} className={secondaryText}>
          {title}
        </AppText>
      ) : (
        <Icon
          name="clear-filled"
          size={20}
          className="text-dark-text-300 dark:text-light-text-300"
        />
      )}
    </PressableOpacity>
  );
}
