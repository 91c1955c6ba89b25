import {
  BottomSheetFlatList,
  BottomSheetScrollView,
  BottomSheetSectionList,
} from '@gorhom/bottom-sheet';
import { useEffect, useRef, useState } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboardDismissProps } from '@/platform/keyboardDismissProps';
import {
  ItemSeparator,
  useWithTiming,
  VerticalDrawer,
  type VerticalDrawerHandle,
  View,
} from '@/ui';
import {
  ContentPickerContent,
  type PickerVariant,
  type TrailingContentProps,
} from './ContentPickerContent';
import type { ContentPickerViewProps } from './viewProps';
import type { ContentPickerHeaderHandle } from './search/ContentPickerHeaderView';
import { SubmitSearchButton } from './search/SubmitSearchButton';
import { ContentPickerItemRow } from './sections/ContentPickerItemRow';
import type { ContentPickerSectionType } from './sections/contentPickerSection';
import { useContentPickerButtonColors } from './sections/useContentPickerButtonColors';

export enum ContentPickerSheetPosition {
  Dismissed = -1,
  Collapsed,
  Expanded,
}
const { Dismissed, Collapsed, Expanded } = ContentPickerSheetPosition;

/** The content picker for phones. Tablets use `ContentPickerGridView`. */
export function ContentPickerView({ onDismiss, ...props }: ContentPickerViewProps) {
  const { visible, onRequestClose, isSearchModeActive, setIsSearchModeActive } = props;
  const drawer = useRef<VerticalDrawerHandle>(null);
  const header = useRef<ContentPickerHeaderHandle>(null);
  const [position, setPosition] = useState(Collapsed);

  // If the user starts a search while the sheet is still opening, expand it as soon as it is open. Until then, the sheet
  // ignores changes to its `index` prop.
  const [hasOpened, setHasOpened] = useState(false);
  useEffect(() => {
    if (hasOpened && isSearchModeActive) drawer.current?.expand();
  }, [hasOpened, isSearchModeActive]);

  function stopSearching() {
    header.current?.blur();
    setIsSearchModeActive(false);
  }

  return (
    <VerticalDrawer
      ref={drawer}
      visible={visible}
      snapPoints={['50%', '100%']}
      // When a search ends, leave the sheet where it is.
      index={isSearchModeActive ? Expanded : position}
      hasOwnLists
      onChange={(reached) => {
        if (reached === Dismissed) return; // `onDismiss` follows
        if (!visible) return drawer.current?.forceClose();
        setHasOpened(true);
        setPosition(reached);
        // Stop searching only if the sheet was dragged down. If it has just opened, the user may already be typing.
        if (reached === Collapsed && position === Expanded) stopSearching();
      }}
      onDismiss={() => {
        setHasOpened(false);
        setPosition(Collapsed);
        stopSearching();
        // If `visible` is still true, the user has closed the sheet and the parent component must be notified.
        if (visible) onRequestClose();
        onDismiss?.();
      }}
    >
      <ContentPickerContent {...props} ref={header} variant={listVariant} />
    </VerticalDrawer>
  );
}

const listVariant: PickerVariant = {
  layout: 'list',
  hasClearButton: false,
  TrailingContent: FadingSearchButton,
  Sections: RowList,
  List: BottomSheetFlatList as PickerVariant['List'],
  Scroller: BottomSheetScrollView,
};

function FadingSearchButton({ typedText, onSubmit }: TrailingContentProps) {
  const withTiming = useWithTiming();
  const [opacity, width] = typedText ? [1, 52] : [0, 0];
  const style = useAnimatedStyle(() => ({
    opacity: withTiming(opacity, { duration: 150 }),
    width: withTiming(width, { duration: 150 }),
  }));
  return (
    <Animated.View aria-hidden={!typedText} style={style}>
      <SubmitSearchButton typedText={typedText} onPress={onSubmit} />
    </Animated.View>
  );
}

function RowList({ sections, onPressItem }: ContentPickerViewProps) {
  const { bottom } = useSafeAreaInsets();
  const rowSections = sections
    // Hide the clipboard section while the clipboard is empty.
    .filter(({ items }) => items.some(({ disabled }) => !disabled))
    .map(({ id, type, items }) => ({ key: id, type, data: items }));

  return (
    <BottomSheetSectionList
      sections={rowSections}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index, section: { type, data } }) => (
        <ContentPickerItemRow
          item={item}
          sectionType={type}
          className={[index === 0 && 'rounded-t-2xl', index === data.length - 1 && 'rounded-b-2xl']}
          onPress={() => onPressItem(item.id)}
        />
      )}
      ItemSeparatorComponent={({ section }) => <RowSeparator sectionType={section.type} />}
      renderSectionFooter={() => <View className="h-4" />}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottom }}
      {...keyboardDismissProps}
      keyboardShouldPersistTaps="handled"
    />
  );
}

/** The line between two rows. It starts below the title, not below the icon. */
function RowSeparator({ sectionType }: { sectionType: ContentPickerSectionType }) {
  const { backgroundColor } = useContentPickerButtonColors(sectionType);
  return (
    <View style={{ backgroundColor }}>
      <ItemSeparator className="ms-[56px]" />
    </View>
  );
}
