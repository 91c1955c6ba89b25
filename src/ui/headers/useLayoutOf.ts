import { useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

const nothing = { width: 0, height: 0 };

/** The size of a part that a header may have: unknown until it is measured, nothing when it is not drawn. */
export function useLayoutOf(isDrawn: boolean) {
  const [layout, setLayout] = useState<Pick<LayoutRectangle, 'width' | 'height'>>();
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setLayout(nativeEvent.layout);
  return [isDrawn ? layout : nothing, measure] as const;
}
