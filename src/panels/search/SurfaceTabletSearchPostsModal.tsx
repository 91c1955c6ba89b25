/*
 * Shows the board's search field, with an expandable list of filters under it, in a popover that
 * is mounted only while `visible` is set in the search state. Typed text and presses go out
 * through the presenter's callbacks, and the list is drawn from the filter state that the board's
 * web page reports back. The popover itself keeps only its expansion, its position and its
 * opacity. Blurring the field commits the query, which also clears `visible`, so a control inside
 * the popover that took the focus away would close it.
 */
import { useEffect, useRef, useState } from 'react';
import { SectionList, useWindowDimensions, type View as PlainView } from 'react-native';
import Animated, {
  runOnJS,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useTranslation } from '@/i18n/IntlProvider';
import { isIOS } from '@/platform/device';
import { useKeyboardPosition } from '@/platform/useKeyboardPosition';
import { keepFocusProps } from '@/platform/keepFocusProps';
import { FilterIconWithIndicator } from '@/surface/chrome/IconWithIndicator';
import {
  SEARCH_POST_BUTTON_END_POSITION,
  SEARCH_POST_BUTTON_MAX_WIDTH,
  SEARCH_POST_TABLET_ICON_SIZE,
} from '@/surface/chrome/searchButtonSizes';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import type { TextFieldHandle } from '@/ui/fields/TextField';
import { Icon } from '@/ui/icons/Icon';
import { useAnimatedLayout } from '@/ui/motion/useAnimatedLayout';
import { useWithTiming } from '@/ui/motion/useWithTiming';
import { Pressable, View } from '@/ui/primitives';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { ThemedBlurView } from '@/ui/ThemedBlurView';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { FilterSectionHeader } from './FilterSectionHeader';
import { SearchPostsInput } from './SearchPostsInput';
import { useSearchPostFilterSection } from './useSearchPostFilterSection';
import type { PostSearchPresenter } from './useSearchPostsModalPresenter';

/** The space to keep free below the popover for the button that adds a post. */
const roomForPostButton = 80;

/**
 * While hidden this returns `false`, which React renders as nothing. Each opening therefore mounts
 * a new popover with the filters collapsed, whereas the query survives because it is part of the
 * search state.
 */
export const SurfaceTabletSearchPostsModal = (search: PostSearchPresenter) =>
  search.visible && <SearchPopover {...search} />;

/**
 * The search field with its filters. Opens in place of the board's search button, and closes when the field loses
 * focus.
 */
function SearchPopover(search: PostSearchPresenter) {
  const { query, onChangeQuery, onCommitQuery, onPressFilter } = search;
  const tailwind = useTailwind();
  const window = useWindowDimensions();
  const { Layout, FadeInUp, FadeOutUp } = useAnimatedLayout();
  const field = useRef<TextFieldHandle>(null);
  const box = useRef<PlainView>(null);
  const [isExpanded, setIsExpanded] = useState(false);
  // Distance from the top of the window, written by `onLayout` below. It is a shared value so that
  // the animated style can follow it without a render, and it stays 0 until the first measurement.
  const top = useSharedValue(0);
  const { height, progress, reportFocus } = useKeyboardPosition();

  // Animate only the opacity. An `entering` animation starts with `visibility: hidden` in browsers, and a hidden text
  // field can't receive focus.
  const opacity = useSharedValue(0);
  const withTiming = useWithTiming();
  // Fades in once after mounting. There is no counterpart for closing: the popover disappears as
  // soon as it is unmounted.
  useEffect(() => opacity.set(withTiming(1)), [opacity, withTiming]);
  // Limits the height so that a long filter list scrolls instead of running under the keyboard. In
  // a window 1000 high with the popover at 100, a keyboard of 400 leaves 1000 - 100 - 400 = 500,
  // and without a keyboard the 80 for the button leaves 820. The larger of the two is subtracted,
  // not their sum, because both are measured from the bottom.
  const boxStyle = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    maxHeight: window.height - top.get() - Math.max(height.get(), roomForPostButton),
  }));
  const blurField = () => field.current?.blur();
  // The keyboard can be hidden while the field keeps its focus, for example with Android's back
  // button. Blurring the field then makes `onBlur` run, which closes the popover. On the first run
  // `wasUp` is null, so opening with the keyboard down doesn't blur the field.
  useAnimatedReaction(
    () => progress.get() > 0,
    (isUp, wasUp) => {
      // Reactions run on the UI thread, but the field's ref belongs to the JavaScript thread, so
      // the call has to be handed over.
      if (wasUp && !isUp) runOnJS(blurField)();
    },
  );

  return (
    <Animated.View
      ref={box}
      testID="search-popover"
      onLayout={() => box.current?.measureInWindow((_, y) => top.set(y))}
      style={[
        tailwind(
          `absolute top-4 end-[${SEARCH_POST_BUTTON_END_POSITION}px] w-[${SEARCH_POST_BUTTON_MAX_WIDTH}px] overflow-hidden`,
        ),
        boxStyle,
      ]}
    >
      <SearchPostsInput
        ref={field}
        autoFocus
        value={query}
        onChangeText={onChangeQuery}
        onSubmitEditing={onCommitQuery}
        onFocus={() => reportFocus(true)}
        onBlur={() => {
          reportFocus(false);
          // Also sends text typed within the last 300 ms, which the debounced search hasn't passed
          // on yet, and then hides the popover.
          onCommitQuery();
        }}
        LeadingContent={
          <Icon name="search" size={SEARCH_POST_TABLET_ICON_SIZE} className={secondaryTextClass} />
        }
        TrailingContent={
          <FilterToggle
            {...search}
            isExpanded={isExpanded}
            onPress={() => {
              setIsExpanded(!isExpanded);
              // Runs on collapsing as well as on expanding, so the page receives
              // `show_post_filters` for both.
              onPressFilter();
            }}
          />
        }
      />
      {isExpanded && (
        <Animated.View
          layout={Layout}
          entering={FadeInUp}
          exiting={FadeOutUp}
          style={tailwind(
            'flex-shrink mt-1 rounded-2xl overflow-hidden bg-popover-light dark:bg-popover-dark',
          )}
        >
          {isIOS && <ThemedBlurView style={tailwind('absolute inset-0')} />}
          <FilterList {...search} />
        </Animated.View>
      )}
    </Animated.View>
  );
}

type FilterToggleProps = PostSearchPresenter & { isExpanded: boolean; onPress: () => void };

function FilterToggle({ query, isFiltersActive, isExpanded, onPress }: FilterToggleProps) {
  const { __ } = useTranslation();
  const appliedHint = isFiltersActive ? __('Filters applied') : undefined;
  // The divider depends on the untrimmed text, so a single space is enough to show it. When a
  // filter is selected, the icon with the indicator replaces both the filled and the outline icon,
  // whether or not the list is expanded.
  return (
    <>
      {query !== '' && (
        <View className="w-hairline self-stretch bg-dark-text-400 dark:bg-light-text-400" />
      )}
      <Pressable
        {...keepFocusProps}
        accessibilityRole="button"
        accessibilityLabel={__('Filter')}
        accessibilityState={{ expanded: isExpanded }}
        accessibilityHint={isExpanded ? appliedHint : __('Expand filter options')}
        hitSlop={12}
        onPress={onPress}
      >
        {isFiltersActive ? (
          <FilterIconWithIndicator size={SEARCH_POST_TABLET_ICON_SIZE} />
        ) : (
          <Icon
            name={isExpanded ? 'filter_filled' : 'filter_outline'}
            size={SEARCH_POST_TABLET_ICON_SIZE}
            className={secondaryTextClass}
          />
        )}
      </Pressable>
    </>
  );
}

function FilterList({
  onResetFilter,
  resetSearch,
  isSearchActive,
  ...search
}: PostSearchPresenter) {
  const { __ } = useTranslation();
  const sections = useSearchPostFilterSection({ ...search, isSmall: true });
  // `keyboardShouldPersistTaps` is essential here: by default the first tap on a row would only
  // dismiss the keyboard, and that closes the popover before an option is chosen. Keys may be
  // numbers, so they are turned into the strings that the list expects, such as 7 into '7'.
  return (
    <SectionList
      sections={sections}
      keyExtractor={({ key }) => `${key}`}
      ListHeaderComponent={
        <PlainButton
          {...keepFocusProps}
          title={__('Reset search and filters')}
          titleVariant="body-xs-bold"
          disabled={!isSearchActive}
          className="py-2"
          onPress={resetSearch}
        />
      }
      renderSectionHeader={({ section }) => (
        <FilterSectionHeader
          section={section}
          onResetFilter={onResetFilter}
          titleVariant="body-sm"
          titleClassName={secondaryTextClass}
          buttonVariant="body-xs-bold"
          className="px-3 py-1 bg-light-ui-100 dark:bg-dark-ui-100"
        />
      )}
      renderSectionFooter={() => <View className="h-1" />}
      ItemSeparatorComponent={RowLine}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: 24 }}
    />
  );
}

/**
 * Defined outside `FilterList` so that its identity is stable. An inline function would be a new
 * component type on each render, and React would remount all separators.
 */
const RowLine = () => <ItemSeparator className="ms-[42px]" />;
