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
import type { PropertySelectorState } from './usePropertySelectorState';
import { SectionSelector } from './SectionSelector';

const paddingTop = 16;

/** The drawers in which phone users set a post's section, location or colour. */
export function PropertyDrawers({ property, close }: PropertySelectorState) {
  const locationDrawer = useRef<VerticalDrawerHandle>(null);
  const locationSelector = useRef<LocationPropsSelectorHandle>(null);
  const drawerPropsOf = (one: PostProperty) => ({
    visible: property === one,
    onDismiss: () => close(one),
  });
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const fillProps = {
    style: { flex: 1, paddingTop },
    contentContainerStyle: { paddingBottom: 16 + bottom },
  };
  return (
    <>
      <VerticalDrawer
        {...drawerPropsOf('section')}
        hasOwnLists
        snapPoints={[448 + paddingTop + bottom]}
      >
        <SectionSelector {...fillProps} onSelectSection={() => close('section')} />
      </VerticalDrawer>
      <VerticalDrawer
        {...drawerPropsOf('location')}
        ref={locationDrawer}
        hasOwnLists
        // Limit the height, because the window is short in landscape.
        snapPoints={[Math.min(320 + paddingTop + bottom, height * 0.75), '80%']}
        onChange={(index) => index === 0 && locationSelector.current?.focusOnLocationTextField()}
      >
        <LocationPropsSelector
          ref={locationSelector}
          {...fillProps}
          onFocusSearchField={() => locationDrawer.current?.expand()}
          onSelectLocation={() => close('location')}
        />
      </VerticalDrawer>
      <VerticalDrawer {...drawerPropsOf('postColor')}>
        <ColorPropSelector onSelectColor={() => close('postColor')} />
      </VerticalDrawer>
    </>
  );
}
