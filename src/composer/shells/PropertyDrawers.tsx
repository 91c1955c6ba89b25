import { useRef } from 'react';
import { VerticalDrawer, type VerticalDrawerHandle } from '@/ui/drawers/VerticalDrawer';
import type { PostProperty } from '../chips/PropSelectorChipRow';
import { ColorPropSelector } from '../selectors/ColorPropSelector';
import {
  LocationPropsSelector,
  type LocationPropsSelectorHandle,
} from '../selectors/LocationPropsSelector';
import type { OpenProperty } from './useOpenProperty';
import { SectionSelector } from './SectionSelector';

/** Where a phone sets what its chips name. */
export function PropertyDrawers({ property, close }: OpenProperty) {
  const placeDrawer = useRef<VerticalDrawerHandle>(null);
  const places = useRef<LocationPropsSelectorHandle>(null);
  const drawerOf = (one: PostProperty) => ({
    visible: property === one,
    onDismiss: () => close(one),
  });
  return (
    <>
      <VerticalDrawer {...drawerOf('section')}>
        <SectionSelector style={{ height: 448 }} onSelectSection={() => close('section')} />
      </VerticalDrawer>
      <VerticalDrawer
        {...drawerOf('location')}
        ref={placeDrawer}
        snapPoints={['CONTENT_HEIGHT', '80%']}
        onChange={(index) => index === 0 && places.current?.focusOnLocationTextField()}
      >
        <LocationPropsSelector
          ref={places}
          style={{ height: 320 }}
          onFocusSearchField={() => placeDrawer.current?.expand()}
          onSelectLocation={() => close('location')}
        />
      </VerticalDrawer>
      <VerticalDrawer {...drawerOf('postColor')}>
        <ColorPropSelector onSelectColor={() => close('postColor')} />
      </VerticalDrawer>
    </>
  );
}
