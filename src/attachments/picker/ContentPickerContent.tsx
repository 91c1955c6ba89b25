import { type ComponentType, memo, type Ref, useImperativeHandle, useRef } from 'react';
import Animated from 'react-native-reanimated';
import { useAnimatedLayout } from '@/ui';
import type { ResultLayout } from './providers/searchProvider';
import {
  type ContentPickerHeaderHandle,
  ContentPickerHeaderView,
} from './search/ContentPickerHeaderView';
import { ContentPickerSearchBody } from './search/ContentPickerSearchBody';
import type { ListComponents } from './search/pickerLists';
import type { ContentPickerViewProps } from './viewProps';

/** The parts that differ between the phone's and the tablet's picker. */
export type PickerVariant = ListComponents & {
  layout: ResultLayout;
  hasClearButton: boolean;
  /** Shown next to the search field, for example the search button. */
  TrailingContent: ComponentType<TrailingContentProps>;
  Sections: ComponentType<ContentPickerViewProps>;
};

export type TrailingContentProps = ContentPickerViewProps & {
  /** The search field's current text, even if it hasn't been submitted. */
  typedText: string;
  onSubmit: () => void;
};

type ContentPickerContentProps = ContentPickerViewProps & {
  ref?: Ref<ContentPickerHeaderHandle>;
  variant: PickerVariant;
};

export const ContentPickerContent = memo(
  function ContentPickerContent({ ref, variant, ...props }: ContentPickerContentProps) {
    const { displayMode, mode, onUpdateSearchQuery } = props;
    const { TrailingContent, Sections } = variant;
    const { FadeInDown, FadeInUp, FadeOutDown, FadeOutUp } = useAnimatedLayout();
    const isSearching = displayMode.type !== 'picker';
    const header = useRef<ContentPickerHeaderHandle>(null);
    useImperativeHandle(ref, () => ({ blur: () => header.current?.blur() }));

    // Starts a search and closes the keyboard, because it would cover the results.
    function searchFor(query: string) {
      onUpdateSearchQuery(query);
      header.current?.blur();
    }
    return (
      <>
        <ContentPickerHeaderView
          {...props}
          ref={header}
          hasClearButton={variant.hasClearButton}
          renderTrailingContent={(typedText) => (
            <TrailingContent
              {...props}
              typedText={typedText}
              onSubmit={() => searchFor(typedText)}
            />
          )}
        />
        <Animated.View
          key={String(isSearching)}
          entering={isSearching ? FadeInDown : FadeInUp}
          exiting={isSearching ? FadeOutUp : FadeOutDown}
          style={{ flexGrow: 1, flexShrink: 1 }}
        >
          {isSearching ? (
            <ContentPickerSearchBody {...props} {...variant} onSearchFor={searchFor} />
          ) : (
            mode === 'normal' && <Sections {...props} />
          )}
        </Animated.View>
      </>
    );
  },
  // Don't re-render while the picker closes, because its content would change during the animation.
  (_, { visible }) => !visible,
);
