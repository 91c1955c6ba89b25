import { useLayoutEffect, useRef, useState } from 'react';
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  View,
} from 'react-native';
import { heightOf } from '@/platform/heightOf';

/** How far a list lies below its header while it rests at its top, in points. */
export const LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE = 16;

/** The height of a header that lies over its list, and whether it covers rows. */
export function useDashboardHeaderLayout() {
  const [headerHeight, setHeaderHeight] = useState(0);
  const [isHeaderOccluding, setIsHeaderOccluding] = useState(false);

  // The layout event comes late while the app starts, and until then the first rows would lie under the header.
  const headerRef = useRef<View>(null);
  useLayoutEffect(() => {
    if (headerRef.current) setHeaderHeight(heightOf(headerRef.current));
  }, []);

  function handleLayout({ nativeEvent }: LayoutChangeEvent) {
    const { height } = nativeEvent.layout;
    // Rounding makes it tremble, and each new height lays the whole list out again.
    if (height > 0 && Math.abs(height - headerHeight) > 1) setHeaderHeight(height);
  }
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIsHeaderOccluding(nativeEvent.contentOffset.y > LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE);

  return { headerRef, headerHeight, isHeaderOccluding, handleLayout, handleScroll };
}
