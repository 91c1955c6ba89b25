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
import { keepFocusProps } from '@/platform/keepFocusProps';
import { focusField } from '@/platform/keyboard';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { Icon } from '../icons/Icon';
import { resolveClassName, View, type ClassName } from '../primitives';
import { AppText } from '../text/AppText';
import { secondaryTextClass } from '../text/secondaryTextClass';
import { getTextStyle, type TextVariant } from '../text/textStyles';
import { useTailwind } from '../theme/TailwindContainer';
import { useThemeMatcher } from '../theme/useTheme';
import { inputResetStyle } from './inputResetStyle';
import { getAccessibilityHint } from './getAccessibilityHint';
import { useErrorMessage } from './useErrorMessage';
import { useAutoFocus } from './useAutoFocus';
import { useFocusedState } from './useFocusedState';

/** How far the finger may move during a tap, in points. A touch that moves further is a drag. */
const maxTapDistance = 10;

type FieldFlags = { focused: boolean; disabled: boolean; errored: boolean };

export type TextFieldHandle = Pick<TextInput, 'focus' | 'blur' | 'clear' | 'isFocused'>;

type Editing = { focused: boolean; empty: boolean };

const clearButtonModes = {
  never: () => false,
  'unless-editing': ({ focused }: Editing) => !focused,
  'while-editing': ({ focused }: Editing) => focused,
  always: () => true,
  'when-not-empty': ({ empty }: Editing) => !empty,
};

export type TextFieldProps = Omit<
  TextInputProps,
  'style' | 'clearButtonMode' | 'textAlignVertical' | 'onContentSizeChange'
> & {
  ref?: Ref<TextFieldHandle>;
  className?: ClassName;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  TextFieldComponent?: ComponentType<TextInputProps & { ref?: Ref<TextInput> }>;
  disabled?: boolean;
  /** Shows the error style without a message. */
  errored?: boolean;
  errorMessage?: string;
  clearButtonMode?: keyof typeof clearButtonModes;
  /** Shown instead of the clear icon. */
  clearButtonTitle?: string;
  clearButtonTextVariant?: TextVariant;
  LeadingContent?: ReactElement;
  TrailingContent?: ReactElement | ComponentType<FieldFlags>;
};

function getBorderClass({ focused, disabled, errored }: FieldFlags) {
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
  useAutoFocus(input, autoFocus);
  const touchStart = useRef({ pageX: 0, pageY: 0 });
  const [focused, focusHandlers] = useFocusedState(props);
  const [empty, setEmpty] = useState(!(props.value ?? props.defaultValue));
  const [lastValue, setLastValue] = useState(props.value);
  if (props.value !== lastValue) {
    setLastValue(props.value);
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
        getBorderClass({ ...flags, errored: errored || Boolean(errorMessage) }),
        !multiline && 'min-h-10 py-1.5',
      ]}
      style={[
        multiline && { height: contentHeight + 20 },
        marginStyle,
        // Apply the caller's styles after the height above so that they can override it.
        resolveClassName(tailwind, className),
        style,
      ]}
    >
      {LeadingContent}
      {/* Don't use a `Pressable`, because a modal would focus it instead of the text input. */}
      <View
        className="flex-1 self-stretch justify-center"
        aria-disabled={disabled}
        onStartShouldSetResponder={() => !disabled}
        onResponderGrant={({ nativeEvent: { pageX, pageY } }) => {
          touchStart.current = { pageX, pageY };
        }}
        onResponderRelease={({ nativeEvent: { pageX, pageY } }) => {
          const { current: start } = touchStart;
          // Focus the field only after a tap. In browsers, this handler also runs after the user has dragged the
          // surrounding sheet.
          const isTap = Math.hypot(pageX - start.pageX, pageY - start.pageY) < maxTapDistance;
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
          accessibilityHint={getAccessibilityHint(props)}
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
            inputResetStyle,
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
      {...keepFocusProps}
      {...props}
    >
      {title ? (
        <AppText variant={variant} className={secondaryTextClass}>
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
