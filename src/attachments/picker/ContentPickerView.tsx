import {
  BottomSheetFlatList,
  BottomSheetScrollView,
  BottomSheetSectionList,
} from '@gorhom/bottom-sheet';
import { useEffect, useRef, useState } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dismissedByPull } from '@/platform/dismissedByPull';
import {
  ItemSeparator,
  useWithTiming,
  VerticalDrawer,
  type VerticalDrawerHandle,
  View,
} from '@/ui';
import {
  ContentPickerContent,
  type PickerLook,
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

/** The picker of phones: half a screen of what can be attached, and a whole one to search. */
export function ContentPickerView({ onDismiss, ...props }: ContentPickerViewProps) {
  const { visible, onRequestClose, isSearchModeActive, setIsSearchModeActive } = props;
  const drawer = useRef<VerticalDrawerHandle>(null);
  const header = useRef<ContentPickerHeaderHandle>(null);
  const [position, setPosition] = useState(Collapsed);

  // While the sheet rises to its first place, a new index does not move it.
  const [hasRisen, setHasRisen] = useState(false);
  useEffect(() => {
    if (hasRisen && isSearchModeActive) drawer.current?.expand();
  }, [hasRisen, isSearchModeActive]);

  function stopSearching() {
    header.current?.blur();
    setIsSearchModeActive(false);
  }

  return (
    <VerticalDrawer
      ref={drawer}
      visible={visible}
      snapPoints={['50%', '100%']}
      // The end of a search leaves the sheet where it is.
      index={isSearchModeActive ? Expanded : position}
      hasOwnLists
      onChange={(reached) => {
        if (reached === Dismissed) return; // `onDismiss` follows
        if (!visible) return drawer.current?.forceClose();
        setHasRisen(true);
        setPosition(reached);
        // Else it has only just risen, and somebody may be typing already.
        if (reached === Collapsed && position === Expanded) stopSearching();
      }}
      onDismiss={() => {
        setHasRisen(false);
        setPosition(Collapsed);
        stopSearching();
        // A finger or the back button closed it, and the owner does not know yet.
        if (visible) onRequestClose();
        onDismiss?.();
      }}
    >
      <ContentPickerContent {...props} ref={header} look={listLook} />
    </VerticalDrawer>
  );
}

const listLook: PickerLook = {
  layout: 'list',
  hasClearButton: false,
  TrailingContent: FadingSearchButton,
  Sections: RowList,
  List: BottomSheetFlatList as PickerLook['List'],
  Scroller: BottomSheetScrollView,
};

/** Leaves its room to the field until there is something to search for. */
function FadingSearchButton({ typed, onSubmit }: TrailingContentProps) {
  const withTiming = useWithTiming();
  const [opacity, width] = typed ? [1, 52] : [0, 0];
  const style = useAnimatedStyle(() => ({
    opacity: withTiming(opacity, { duration: 150 }),
    width: withTiming(width, { duration: 150 }),
  }));
  return (
    <Animated.View aria-hidden={!typed} style={style}>
      <SubmitSearchButton typed={typed} onPress={onSubmit} />
    </Animated.View>
  );
}

function RowList({ sections, onPressItem }: ContentPickerViewProps) {
  const { bottom } = useSafeAreaInsets();
  const rowSections = sections
    // An empty clipboard has no row.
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
      {...dismissedByPull}
      keyboardShouldPersistTaps="handled"
    />
  );
}

/** Begins under the title, on the colour of the card. */
function RowSeparator({ sectionType }: { sectionType: ContentPickerSectionType }) {
  const { backgroundColor } = useContentPickerButtonColors(sectionType);
  return (
    <View style={{ backgroundColor }}>
      <ItemSeparator className="ms-[56px]" />
    </View>
  );
}
