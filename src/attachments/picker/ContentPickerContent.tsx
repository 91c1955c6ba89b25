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

/** In what the phone's picker and the tablet's differ. */
export type PickerLook = ListComponents & {
  layout: ResultLayout;
  hasClearButton: boolean;
  /** Stands after the field to search in. */
  TrailingContent: ComponentType<TrailingContentProps>;
  Sections: ComponentType<ContentPickerViewProps>;
};

export type TrailingContentProps = ContentPickerViewProps & {
  /** What stands in the field, submitted or not. */
  typed: string;
  onSubmit: () => void;
};

type ContentPickerContentProps = ContentPickerViewProps & {
  ref?: Ref<ContentPickerHeaderHandle>;
  look: PickerLook;
};

/** The field to search in, and below it what can be attached or what was found. */
export const ContentPickerContent = memo(
  function ContentPickerContent({ ref, look, ...props }: ContentPickerContentProps) {
    const { displayMode, mode, onUpdateSearchQuery } = props;
    const { TrailingContent, Sections } = look;
    const { FadeInDown, FadeInUp, FadeOutDown, FadeOutUp } = useAnimatedLayout();
    const isSearching = displayMode.type !== 'picker';
    const header = useRef<ContentPickerHeaderHandle>(null);
    useImperativeHandle(ref, () => ({ blur: () => header.current?.blur() }));

    // The keyboard is in the way of what comes now.
    function searchFor(query: string) {
      onUpdateSearchQuery(query);
      header.current?.blur();
    }
    return (
      <>
        <ContentPickerHeaderView
          {...props}
          ref={header}
          hasClearButton={look.hasClearButton}
          renderTrailingContent={(typed) => (
            <TrailingContent {...props} typed={typed} onSubmit={() => searchFor(typed)} />
          )}
        />
        {/* A search comes and goes upwards, the sections downwards. */}
        <Animated.View
          key={String(isSearching)}
          entering={isSearching ? FadeInDown : FadeInUp}
          exiting={isSearching ? FadeOutUp : FadeOutDown}
          style={{ flexGrow: 1, flexShrink: 1 }}
        >
          {isSearching ? (
            <ContentPickerSearchBody {...props} {...look} onSearchFor={searchFor} />
          ) : (
            mode === 'normal' && <Sections {...props} />
          )}
        </Animated.View>
      </>
    );
  },
  // On its way out the picker still shows what was chosen from.
  (_, { visible }) => !visible,
);
