import { Fragment, type ReactElement, useEffect, useState } from 'react';
import { Animated, Modal, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { createHostedValue } from '../createHostedValue';
import { useAnimationDuration } from '../motion/useAnimationDuration';
import { useTailwind } from '../theme/TailwindContainer';

// Sheets that any code can open without a screen of its own; the newest comes first and is the one that shows.
const stack = createHostedValue<ReactElement[]>([]);
let count = 0;

export function push(createSheet: () => ReactElement) {
  if (!stack.isHosted()) return;
  const sheet = <Fragment key={(count += 1)}>{createSheet()}</Fragment>;
  stack.set([sheet, ...stack.get()]);
}
export const show = push;

export const pop = (number = 1) => stack.set(stack.get().slice(number));
export const dismiss = () => pop();
export const reset = () => stack.set([]);

/** Mounted once around the app's screens. */
export function ModalStack() {
  const [sheet] = stack.useValue();
  const isOpen = sheet !== undefined;
  // The last one stays in sight while the window slides out.
  const [lastSheet, setLastSheet] = useState(sheet);
  if (sheet && sheet !== lastSheet) setLastSheet(sheet);

  return (
    <>
      <Backdrop isOpen={isOpen} />
      <Modal
        visible={isOpen}
        transparent
        animationType="slide"
        statusBarTranslucent
        navigationBarTranslucent
        onRequestClose={dismiss}
      >
        <View style={StyleSheet.absoluteFill}>{sheet ?? lastSheet}</View>
      </Modal>
    </>
  );
}

/** Dims the app itself, so that it does not slide with the window. */
function Backdrop({ isOpen }: { isOpen: boolean }) {
  const tailwind = useTailwind();
  const duration = useAnimationDuration(100);
  const [opacity] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    Animated.timing(opacity, { toValue: isOpen ? 1 : 0, duration, useNativeDriver }).start(
      ({ finished }) => finished && setIsDrawn(isOpen),
    );
  }, [isOpen, duration, opacity]);

  if (!isDrawn) return null;
  return (
    <Animated.View
      pointerEvents="none"
      style={[tailwind('absolute inset-0 z-50 bg-light-modal-popover'), { opacity }]}
    />
  );
}
