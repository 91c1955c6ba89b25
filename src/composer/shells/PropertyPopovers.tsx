import { memo, type RefObject } from 'react';
import { DynamicPopoverModalNew } from '@/ui/popovers/DynamicPopoverModalNew';
import type { PostProperty } from '../chips/PropSelectorChipRow';
import type { PostContentEditorHandle } from '../content/PostContentEditor';
import { ColorPropSelector } from '../selectors/ColorPropSelector';
import { LocationPropsSelector } from '../selectors/LocationPropsSelector';
import { SectionSelector } from './SectionSelector';
import type { OpenProperty } from './useOpenProperty';

type PropertyPopoversProps = OpenProperty & {
  editor: RefObject<PostContentEditorHandle | null>;
  /** Told true when a popover has come, and false when it has gone. */
  onCover: (isCovered: boolean) => void;
};

/** Where a tablet sets what its chips name. */
export const PropertyPopovers = memo(
  AllPopovers,
  (before, after) => before.property === null && after.property === null,
);

function AllPopovers({ property, close, editor, onCover }: PropertyPopoversProps) {
  const popoverOf = (one: PostProperty) => ({
    visible: property === one,
    onRequestClose: () => close(one),
    onShow() {
      onCover(true);
      editor.current?.forceCloseKeyboard();
      editor.current?.freezeBodySelection();
    },
    onDismiss() {
      onCover(false);
      editor.current?.thawBodySelection();
    },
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
          <LocationPropsSelector autoFocus onSelectLocation={() => close('location')} />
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
