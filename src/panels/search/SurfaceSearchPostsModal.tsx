import { type ReactNode, useEffect, useRef } from 'react';
import { type LayoutChangeEvent, SectionList, useWindowDimensions } from 'react-native';
import Animated, {
  runOnJS,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { useTranslation } from '@/i18n/IntlProvider';
import { keyboardDismissProps } from '@/platform/keyboardDismissProps';
import { useKeyboardPosition } from '@/platform/useKeyboardPosition';
import { keepFocusProps } from '@/platform/keepFocusProps';
import { getInertProps } from '@/platform/getInertProps';
import { FilterIconWithIndicator } from '@/surface/chrome/IconWithIndicator';
import { SurfaceIconButton } from '@/surface/chrome/SurfaceIconButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import type { TextFieldHandle } from '@/ui/fields/TextField';
import { useWithTiming } from '@/ui/motion/useWithTiming';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useResettingState } from '@/ui/useResettingState';
import { FilterSectionHeader } from './FilterSectionHeader';
import { SearchPostsInput } from './SearchPostsInput';
import { useSearchPostFilterSection } from './useSearchPostFilterSection';
import type { PostSearchPresenter } from './useSearchPostsModalPresenter';

const animation = { duration: 500 };

/** A search field above the keyboard that expands into a full-screen sheet with filters. */
export function SurfaceSearchPostsModal(search: PostSearchPresenter) {
  const { visible, query, onChangeQuery, onCommitQuery } = search;
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const insets = useSafeAreaInsets();
  const field = useRef<TextFieldHandle>(null);
  // Also collapse the sheet when it opens, because `onClosed` is never called if it reopens while it's closing.
  const [isExpanded, setIsExpanded] = useResettingState(visible, () => false);
  const { reportFocus, sheetStyle, listStyle, measureAvailableHeight, measureHeader } =
    useSheetPosition({
      visible,
      isExpanded,
      onClosed: () => setIsExpanded(false),
      onExpanded: () => field.current?.blur(),
    });

  useEffect(() => {
    if (!visible) field.current?.blur();
  }, [visible]);

  function expand() {
    setIsExpanded(true);
    search.onPressFilter();
  }
  function collapse() {
    field.current?.focus();
    setIsExpanded(false);
  }
  const doneButton = (
    <PlainButton
      {...keepFocusProps}
      testID="done-button"
      title={__('Done')}
      buttonStyle="primary"
      onPress={onCommitQuery}
    />
  );

  return (
    <View
      pointerEvents="box-none"
      className="absolute inset-x-0 bottom-0 overflow-hidden"
      style={{ top: insets.top }}
      onLayout={measureAvailableHeight}
      {...getInertProps(!visible)}
    >
      <Animated.View
        style={[
          tailwind(
            'absolute inset-0 rounded-t-3xl bg-light-ui dark:bg-dark-ui border-t-hairline border-dark-text-400 dark:border-light-text-400',
          ),
          { paddingLeft: insets.left, paddingRight: insets.right },
          sheetStyle,
        ]}
      >
        <View className="px-4 py-1.5" onLayout={measureHeader}>
          {isExpanded && (
            <TopRow {...search} onPressCollapse={collapse}>
              {doneButton}
            </TopRow>
          )}
          <View className="flex-row-natural items-center">
            {!isExpanded && <FilterButton {...search} onPress={expand} />}
            <SearchPostsInput
              ref={field}
              testID="search-posts-input"
              autoFocus={visible}
              value={query}
              onChangeText={onChangeQuery}
              onSubmitEditing={onCommitQuery}
              onFocus={() => reportFocus(true)}
              onBlur={() => {
                reportFocus(false);
                if (visible && !isExpanded) onCommitQuery();
              }}
              style={[{ flex: 1 }, !isExpanded && { marginHorizontal: 16 }]}
            />
            {!isExpanded && doneButton}
          </View>
        </View>
        <Animated.View style={[{ flex: 1 }, listStyle]}>
          <View className="flex-1" {...getInertProps(!isExpanded)}>
            <FilterList {...search} />
          </View>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

type SheetPositionOptions = {
  visible: boolean;
  isExpanded: boolean;
  onClosed: () => void;
  onExpanded: () => void;
};

/** Animates the sheet between three positions: below the screen, above the keyboard and over the whole screen. */
function useSheetPosition({ visible, isExpanded, onClosed, onExpanded }: SheetPositionOptions) {
  const insets = useSafeAreaInsets();
  const withTiming = useWithTiming();
  const { height: keyboardHeight, progress, reportFocus } = useKeyboardPosition();
  // Start with the window's height so that the sheet stays below the screen until it has been measured.
  const availableHeight = useSharedValue(useWindowDimensions().height);
  const headerHeight = useSharedValue(0);
  /** 0 while the sheet is below the screen, and 1 while it's above the keyboard or covers the whole screen. */
  const rise = useSharedValue(0);
  /** 0 while the sheet is just above the keyboard, and 1 while it covers the whole screen. */
  const expansion = useSharedValue(0);

  useAnimatedReaction(
    // After `visible` turns false, keep the sheet up until the keyboard starts to close.
    () => (visible ? 1 : progress.get() < 1 ? 0 : null),
    (target, before) => {
      if (target === null || target === before) return;
      rise.set(
        withTiming(target, animation, (isFinished) => {
          'worklet';
          if (!isFinished || target === 1) return;
          expansion.set(0);
          runOnJS(onClosed)();
        }),
      );
    },
    [visible, withTiming],
  );
  useEffect(() => {
    expansion.set(
      withTiming(isExpanded ? 1 : 0, animation, (isFinished) => {
        'worklet';
        if (isFinished && isExpanded) runOnJS(onExpanded)();
      }),
    );
    // eslint-disable-next-line react-hooks/exhaustive-deps -- move the sheet only when `isExpanded` changes
  }, [isExpanded, withTiming]);

  const sheetStyle = useAnimatedStyle(() => {
    const collapsedHeight = headerHeight.get() + Math.max(keyboardHeight.get(), insets.bottom);
    const fullHeight = availableHeight.get();
    const visibleHeight = collapsedHeight + (fullHeight - collapsedHeight) * expansion.get();
    return { transform: [{ translateY: fullHeight - visibleHeight * rise.get() }] };
  });
  const listStyle = useAnimatedStyle(() => ({ opacity: expansion.get() }));

  return {
    reportFocus,
    sheetStyle,
    listStyle,
    measureAvailableHeight: ({ nativeEvent }: LayoutChangeEvent) =>
      availableHeight.set(nativeEvent.layout.height),
    measureHeader: ({ nativeEvent }: LayoutChangeEvent) =>
      headerHeight.set(nativeEvent.layout.height),
  };
}

function FilterButton({ isFiltersActive, onPress }: PostSearchPresenter & { onPress: () => void }) {
  const { __ } = useTranslation();
  return (
    <SurfaceIconButton
      {...keepFocusProps}
      testID="search-posts-filter-button"
      iconName="filter_outline"
      IconComponent={isFiltersActive ? <FilterIconWithIndicator /> : undefined}
      accessibilityLabel={__('Filter')}
      accessibilityHint={isFiltersActive ? __('Filters applied') : __('Show filter options')}
      onPress={onPress}
    />
  );
}

type TopRowProps = PostSearchPresenter & { onPressCollapse: () => void; children: ReactNode };

function TopRow({ postCount = 0, isSearchActive, resetSearch, ...props }: TopRowProps) {
  const { __, n__ } = useTranslation();
  return (
    <View className="flex-row-natural flex-wrap content-center items-center gap-x-4 gap-y-1 py-1.5 min-h-11">
      <IconButton
        {...keepFocusProps}
        testID="search-posts-collapse-filter-button"
        icon="disclosure_outline"
        buttonStyle="highlight"
        accessibilityLabel={__('Collapse filter options')}
        onPress={props.onPressCollapse}
      />
      <AppText variant="body-sm" accessibilityHint={__('From search results')}>
        {n__('%{post_count} post', '%{post_count} posts', postCount, {
          post_count: `${postCount}`,
        })}
      </AppText>
      <View className="flex-row-natural flex-wrap flex-shrink items-center justify-end gap-x-4 gap-y-1 ms-auto">
        <PlainButton
          {...keepFocusProps}
          title={__('Reset all')}
          disabled={!isSearchActive}
          onPress={resetSearch}
        />
        {props.children}
      </View>
    </View>
  );
}

function FilterList({ onResetFilter, ...search }: PostSearchPresenter) {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboard();
  const sections = useSearchPostFilterSection(search);
  return (
    <SectionList
      sections={sections}
      keyExtractor={({ key }) => `${key}`}
      renderSectionHeader={({ section }) => (
        <FilterSectionHeader
          section={section}
          onResetFilter={onResetFilter}
          titleVariant="heading-3"
          buttonVariant="body-sm-bold"
          className="pb-3"
        />
      )}
      ItemSeparatorComponent={RowLine}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      {...keyboardDismissProps}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{
        padding: 16,
        paddingBottom: keyboard.visible ? keyboard.height : bottom,
      }}
    />
  );
}

const RowLine = () => (
  <View className="bg-light-ui-100 dark:bg-dark-ui-100">
    <ItemSeparator className="ms-[54px]" />
  </View>
);
