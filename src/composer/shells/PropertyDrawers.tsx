import { useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VerticalDrawer, type VerticalDrawerHandle } from '@/ui/drawers/VerticalDrawer';
import type { PostProperty } from '../chips/PropSelectorChipRow';
import { ColorPropSelector } from '../selectors/ColorPropSelector';
import {
  LocationPropsSelector,
  type LocationPropsSelectorHandle,
} from '../selectors/LocationPropsSelector';
import type { OpenProperty } from './useOpenProperty';
import { SectionSelector } from './SectionSelector';

const paddingTop = 16;

/** Where a phone sets what its chips name. */
export function PropertyDrawers({ property, close }: OpenProperty) {
  const placeDrawer = useRef<VerticalDrawerHandle>(null);
  const places = useRef<LocationPropsSelectorHandle>(null);
  const drawerOf = (one: PostProperty) => ({
    visible: property === one,
    onDismiss: () => close(one),
  });
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const filling = {
    style: { flex: 1, paddingTop },
    contentContainerStyle: { paddingBottom: 16 + bottom },
  };
  return (
    <>
      <VerticalDrawer {...drawerOf('section')} hasOwnLists snapPoints={[448 + paddingTop + bottom]}>
        <SectionSelector {...filling} onSelectSection={() => close('section')} />
      </VerticalDrawer>
      <VerticalDrawer
        {...drawerOf('location')}
        ref={placeDrawer}
        hasOwnLists
        // Less on a phone that lies on its side.
        snapPoints={[Math.min(320 + paddingTop + bottom, height * 0.75), '80%']}
        onChange={(index) => index === 0 && places.current?.focusOnLocationTextField()}
      >
        <LocationPropsSelector
          ref={places}
          {...filling}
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
