import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';

type Field = 'subject' | 'attachmentCaption' | 'body';
type Place = Field | 'attachment';

const spaceAbove = 44;

/** Scrolls to keep the caret visible in every field of the post. */
export function useCaretScrolling() {
  const scrollView = useRef<ScrollView>(null);
  const { height: keyboardHeight } = useKeyboard();
  const [areaHeight, setAreaHeight] = useState(0);
  const [tops, setTops] = useState<Partial<Record<Place, number>>>({});
  const [caret, setCaret] = useState<{ field: Field; y: number }>();

  function caretPosition() {
    if (!caret) return undefined;
    const outerTop = caret.field === 'attachmentCaption' ? (tops.attachment ?? 0) : 0;
    return outerTop + (tops[caret.field] ?? 0) + caret.y;
  }
  const position = caretPosition();

  useEffect(() => {
    if (position === undefined) return;
    scrollView.current?.scrollTo({ y: Math.max(0, position - spaceAbove), animated: true });
  }, [position, keyboardHeight, areaHeight]);

  return {
    scrollView,
    onAreaLayout: ({ nativeEvent }: LayoutChangeEvent) => setAreaHeight(nativeEvent.layout.height),
    /**
     * Returns a field's `onLayout` handler. The attachment needs one as well, because the caption's position is
     * relative to it.
     */
    onLayoutOf:
      (place: Place) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        const { y } = nativeEvent.layout;
        setTops((previous) => (previous[place] === y ? previous : { ...previous, [place]: y }));
      },
    scrollToCaret: (field: Field, y: number) => setCaret({ field, y }),
    /** Call this when a field gets the focus that doesn't report its caret. */
    stopFollowingCaret: () => setCaret(undefined),
    clearAttachmentLayout() {
      setTops(({ subject, body }) => ({ subject, body }));
      setCaret((previous) => (previous?.field === 'attachmentCaption' ? undefined : previous));
    },
  };
}
