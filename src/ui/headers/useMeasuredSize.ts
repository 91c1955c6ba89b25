import { useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

const zeroSize = { width: 0, height: 0 };

/** Returns the size of an optional part of a header: undefined until measured, and zero if it isn't rendered. */
export function useMeasuredSize(isRendered: boolean) {
  const [layout, setLayout] = useState<Pick<LayoutRectangle, 'width' | 'height'>>();
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setLayout(nativeEvent.layout);
  return [isRendered ? layout : zeroSize, measure] as const;
}
