import { memo, type RefObject, useRef } from 'react';
import { DynamicPopoverModalNew } from '@/ui/popovers/DynamicPopoverModalNew';
import type { PostProperty } from '../chips/PropSelectorChipRow';
import type { PostContentEditorHandle } from '../content/PostContentEditor';
import { ColorPropSelector } from '../selectors/ColorPropSelector';
import {
  LocationPropsSelector,
  type LocationPropsSelectorHandle,
} from '../selectors/LocationPropsSelector';
import { SectionSelector } from './SectionSelector';
import type { OpenProperty } from './useOpenProperty';

type PropertyPopoversProps = OpenProperty & { editor: RefObject<PostContentEditorHandle | null> };

/** Where a tablet sets what its chips name. */
export const PropertyPopovers = memo(
  AllPopovers,
  (before, after) => before.property === null && after.property === null,
);

function AllPopovers({ property, close, editor }: PropertyPopoversProps) {
  const places = useRef<LocationPropsSelectorHandle>(null);
  const popoverOf = (one: PostProperty) => ({
    visible: property === one,
    onRequestClose: () => close(one),
    onShow() {
      editor.current?.forceCloseKeyboard();
      editor.current?.freezeBodySelection();
      if (one === 'location') places.current?.focusOnLocationTextField();
    },
    onDismiss: () => editor.current?.thawBodySelection(),
  });
  return (
    <>
      <DynamicPopoverModalNew
        {...popoverOf('section')}
        popoverContent={<SectionSelector onSelectSection={() => close('section')} />}
      />
      <DynamicPopoverModalNew
        {...popoverOf('location')}
        popoverContent={
          <LocationPropsSelector ref={places} onSelectLocation={() => close('location')} />
        }
      />
      <DynamicPopoverModalNew
        {...popoverOf('postColor')}
        popoverContent={
          <ColorPropSelector style={{ height: 360 }} onSelectColor={() => close('postColor')} />
        }
      />
    </>
  );
}
