import type { RefObject } from 'react';
import { DynamicPopoverModalNew } from '@/ui/popovers/DynamicPopoverModalNew';
import type { PostProperty } from '../chips/PropSelectorChipRow';
import type { PostContentEditorHandle } from '../content/PostContentEditor';
import { ColorPropSelector } from '../selectors/ColorPropSelector';
import { LocationPropsSelector } from '../selectors/LocationPropsSelector';
import { SectionSelector } from './SectionSelector';
import type { PropertySelectorState } from './usePropertySelectorState';

type PropertyPopoversProps = PropertySelectorState & {
  editor: RefObject<PostContentEditorHandle | null>;
  /** Called with true when a popover opens, and with false when it closes. */
  onCover: (isCovered: boolean) => void;
};

/** The popovers in which tablet users set a post's section, location or colour. */
export function PropertyPopovers({ property, close, editor, onCover }: PropertyPopoversProps) {
  const popoverPropsOf = (one: PostProperty) => ({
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
        {...popoverPropsOf('section')}
        popoverContent={<SectionSelector onSelectSection={() => close('section')} />}
      />
      <DynamicPopoverModalNew
        {...popoverPropsOf('location')}
        popoverContent={
          <LocationPropsSelector autoFocus onSelectLocation={() => close('location')} />
        }
      />
      <DynamicPopoverModalNew
        {...popoverPropsOf('postColor')}
        popoverContent={
          <ColorPropSelector style={{ height: 360 }} onSelectColor={() => close('postColor')} />
        }
      />
    </>
  );
}
