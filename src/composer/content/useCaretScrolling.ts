import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';

type Field = 'subject' | 'attachmentCaption' | 'body';
type Place = Field | 'attachment';

const spaceAbove = 44;

/** Keeps the line that is being written in sight, whichever field it belongs to. */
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
    /** The caption's place counts inside the attachment, the others in the whole. */
    placeOf:
      (place: Place) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        const { y } = nativeEvent.layout;
        setTops((known) => (known[place] === y ? known : { ...known, [place]: y }));
      },
    followCaret: (field: Field, y: number) => setCaret({ field, y }),
    forgetAttachment() {
      setTops(({ subject, body }) => ({ subject, body }));
      setCaret((known) => (known?.field === 'attachmentCaption' ? undefined : known));
    },
  };
}
