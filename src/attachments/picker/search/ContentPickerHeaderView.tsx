/*
 * Draws the picker's top bar: a close or back button, the search field and whatever trailing
 * content the layout supplies. Typed text is kept here as a draft and reaches the parent only when
 * it is submitted, cleared or carried over to another provider. In the other direction, a query
 * changed by the parent replaces the draft. Focus and search mode follow each other: focusing the
 * field starts the mode, and ending the mode blurs the field.
 */
import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { useFormFactor } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton, TextField, type TextFieldHandle, View } from '@/ui';
import { WrappingPlaceholderInput } from '@/ui/fields/WrappingPlaceholderInput';
import { useAutoFocus } from '@/ui/fields/useAutoFocus';
import type { ContentPickerViewProps } from '../viewProps';

export type ContentPickerHeaderHandle = { blur: () => void };

type ContentPickerHeaderViewProps = Pick<
  ContentPickerViewProps,
  | 'mode'
  | 'onRequestClose'
  | 'searchQuery'
  | 'onUpdateSearchQuery'
  | 'isSearchModeActive'
  | 'setIsSearchModeActive'
  | 'activeSearchProviderId'
> & {
  ref?: Ref<ContentPickerHeaderHandle>;
  hasClearButton: boolean;
  renderTrailingContent: (typedText: string) => ReactNode;
};

export function ContentPickerHeaderView({
  ref,
  mode,
  searchQuery,
  onUpdateSearchQuery,
  isSearchModeActive,
  setIsSearchModeActive,
  activeSearchProviderId,
  onRequestClose,
  hasClearButton,
  renderTrailingContent,
}: ContentPickerHeaderViewProps) {
  const { __ } = useTranslation();
  const field = useRef<TextFieldHandle>(null);
  const placeholder = usePlaceholder(activeSearchProviderId === 'cantDraw');
  // In normal mode, an active search shows a back button that only ends the search. In
  // "search-only" mode there is no list to return to, so the button closes the picker.
  const hasCloseButton = !isSearchModeActive || mode === 'search-only';

  const [text, setText] = useState(searchQuery);
  const [previousQuery, setPreviousQuery] = useState(searchQuery);
  // Setting state during render makes React render again before showing the old text, which an
  // effect would not. The comparison with `previousQuery` stops this from looping, and keeps
  // typing intact: typing changes `text` but not `searchQuery`.
  if (searchQuery !== previousQuery) {
    setPreviousQuery(searchQuery);
    setText(searchQuery);
  }

  useImperativeHandle(ref, () => ({ blur: () => field.current?.blur() }));

  useAutoFocus(field, isSearchModeActive);
  useEffect(() => {
    if (!isSearchModeActive) field.current?.blur();
  }, [isSearchModeActive]);

  // When the user switches to another provider, search there for the typed text, even if it hasn't been submitted.
  const submitForNewProvider = useEffectEvent(() => {
    // With "dogs" submitted and "cats" typed, a switch submits "cats". On mount the two are equal,
    // so nothing is submitted.
    if (text && text !== searchQuery) onUpdateSearchQuery(text);
  });
  // `text` must not become a dependency, or each keystroke would submit a search. The effect event
  // reads its latest value without being one.
  useEffect(() => {
    if (activeSearchProviderId) submitForNewProvider();
  }, [activeSearchProviderId]);

  return (
    <View className="flex-row-natural items-center p-4">
      <IconButton
        icon={hasCloseButton ? 'close' : 'chevron_left_center'}
        accessibilityLabel={hasCloseButton ? __('Close') : __('Back')}
        className="flip-natural"
        onPress={() => {
          // Closing ends the search mode too and empties the draft, so both buttons share the two
          // steps below.
          if (hasCloseButton) onRequestClose();
          setIsSearchModeActive(false);
          setText('');
        }}
      />
      <TextField
        ref={field}
        TextFieldComponent={WrappingPlaceholderInput}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        value={text}
        returnKeyType="search"
        clearButtonMode={hasClearButton ? 'when-not-empty' : 'never'}
        clearButtonTitle={__('Clear')}
        clearButtonTextVariant="heading-4"
        className="flex-1 ms-3"
        onChangeText={(typedText) => {
          setText(typedText);
          // An emptied field clears the query at once, without waiting for a submit.
          if (!typedText) onUpdateSearchQuery('');
        }}
        onSubmitEditing={() => onUpdateSearchQuery(text)}
        onFocus={() => !isSearchModeActive && setIsSearchModeActive(true)}
      />
      {renderTrailingContent(text)}
    </View>
  );
}

function usePlaceholder(isDrawing: boolean): string {
  const { __ } = useTranslation();
  const isMobile = useFormFactor() === 'mobile';
  if (isDrawing) return __('Write what you want to draw');
  return isMobile
    ? __('Search the web or paste URL')
    : __('Search images, GIFs, YouTube, Spotify, websites, or paste URL');
}
