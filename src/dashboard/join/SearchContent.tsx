/*
 * Combines a search field with the list of boards that match it. `useSearchText` supplies two
 * values: `text` changes with each keystroke and fills the field, while `query` follows after a
 * pause or on submitting and goes to the list. The same component serves a dialog and a full
 * screen, and the absence of `onFocus` is what marks the dialog.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef, type ComponentProps } from 'react';
import { LayoutAnimation } from 'react-native';
import { useLayout } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { TextField, type TextFieldHandle } from '@/ui/fields/TextField';
import { BaseHeader } from '@/ui/headers/BaseHeader';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { DashboardWallsContainer } from '../boards/DashboardWallsContainer';
import { useSearchText } from './useSearchText';

type SearchContentProps = ComponentProps<typeof DashboardWallsContainer> & {
  /**
   * Called when the search field gains focus. Omit this in a dialog: "Close" and "Search" buttons then appear beside
   * the field.
   */
  onFocus?: () => void;
  /** Whether to show "Cancel" beside the field. */
  trailingVisible?: boolean;
  /**
   * Called by "Close" in a dialog and by "Cancel" on a screen. Only "Cancel" clears the text
   * first.
   */
  onPressCancel?: () => void;
};

/**
 * Kept outside the component so that the list receives the same object on every render.
 */
const recents = { folderId: { type: 'global', value: 'combined_recents' } } as const;

const { Types, Properties } = LayoutAnimation;
/**
 * Applies to the next layout change only, so it has to be called again for each change that should
 * be animated.
 */
const animateNextLayout = () =>
  LayoutAnimation.configureNext({
    duration: 300,
    create: { type: Types.easeInEaseOut, property: Properties.opacity },
    update: { type: Types.easeInEaseOut },
  });

/** Searches the user's boards. Lists the recent ones while the query is empty. */
export function SearchContent({
  onFocus,
  trailingVisible = false,
  onPressCancel,
  ...listProps
}: SearchContentProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const { isTablet } = useLayout();
  const field = useRef<TextFieldHandle>(null);
  const { text, query, setText, searchNow, clearText } = useSearchText();
  // In a dialog `trailingVisible` has no effect, because the "Search" button takes the place of
  // "Cancel".
  const isInDialog = !onFocus;
  // Used for `autoFocus`, so that the field doesn't ask for the keyboard when it mounts behind
  // another screen.
  const isScreenInFront = useIsFocused();

  // `clearText` makes `SearchScreen` the active screen with empty data, so it has to run before
  // `onPressCancel`. In the opposite order it would override a screen that `onPressCancel`
  // selects. The query follows the emptied text after the usual delay of 500 ms.
  function cancel() {
    field.current?.blur();
    clearText();
    onPressCancel?.();
    animateNextLayout();
  }

  return (
    <View className="flex-1">
      <BaseHeader
        style={tailwind('mx-4')}
        LeadingContent={
          isInDialog ? (
            <IconButton icon="close" accessibilityLabel={__('Close')} onPress={onPressCancel} />
          ) : undefined
        }
        CenterContent={
          <TextField
            ref={field}
            testID="search-input"
            accessibilityRole="search"
            accessibilityLabel={__('Search corkels')}
            placeholder={__('Search corkels')}
            autoFocus={isScreenInFront}
            autoCorrect={false}
            returnKeyType="search"
            returnKeyLabel={__('Search')}
            clearButtonMode="when-not-empty"
            clearButtonTitle={isInDialog ? __('Clear') : undefined}
            value={text}
            onChangeText={setText}
            onSubmitEditing={searchNow}
            onFocus={() => {
              // Focusing can make the parent show "Cancel", which changes the header's layout. The
              // animation is requested in the same handler so that it covers this change.
              onFocus?.();
              animateNextLayout();
            }}
          />
        }
        TrailingContent={
          isInDialog ? (
            <IconButton
              icon="forward"
              buttonStyle="primary"
              accessibilityLabel={__('Search')}
              disabled={!text}
              className="rtl:-scale-x-100"
              onPress={searchNow}
            />
          ) : trailingVisible ? (
            <PlainButton title={__('Cancel')} titleVariant="body-sm-bold" onPress={cancel} />
          ) : undefined
        }
      />
      <DashboardWallsContainer
        {...listProps}
        searchQuery={query}
        wallsFilterParams={recents}
        hideMoreButton
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={tailwind(isTablet ? 'p-4' : 'p-2')}
        style={tailwind('mt-4')}
      />
    </View>
  );
}
