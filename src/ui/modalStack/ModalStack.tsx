import { Fragment, type ReactElement, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { createExternalStore } from '../createExternalStore';
import { ModalWindow } from '../dialogs/ModalWindow';
import { useOverlayAnimation } from '../motion/useOverlayAnimation';
import { useTailwind } from '../theme/TailwindContainer';

// The open sheets, newest first. Only the newest is visible. Any code can open a sheet with `push`.
const stack = createExternalStore<ReactElement[]>([]);
let count = 0;

export function push(createSheet: () => ReactElement) {
  if (!stack.hasSubscribers()) return;
  const sheet = <Fragment key={(count += 1)}>{createSheet()}</Fragment>;
  stack.set([sheet, ...stack.get()]);
}
export const show = push;

export const pop = (number = 1) => stack.set(stack.get().slice(number));
export const dismiss = () => pop();
export const reset = () => stack.set([]);

/** Mount this once, next to the app's navigator. */
export function ModalStack() {
  const [sheet] = stack.useValue();
  const isOpen = sheet !== undefined;
  const { progress, isRendered } = useOverlayAnimation(isOpen);
  const { height } = useWindowDimensions();
  // Keep showing the last sheet while it slides out.
  const [lastSheet, setLastSheet] = useState(sheet);
  if (sheet && sheet !== lastSheet) setLastSheet(sheet);

  if (!lastSheet) return null; // none has been opened yet
  return (
    <>
      <StackBackdrop isOpen={isOpen} />
      <ModalWindow
        visible={isRendered}
        isClosing={!isOpen}
        contentKey={lastSheet.key}
        onRequestClose={dismiss}
      >
        <Animated.View
          pointerEvents="box-none"
          style={[
            StyleSheet.absoluteFill,
            {
              transform: [
                {
                  translateY: progress.interpolate({
                    inputRange: [0, 1],
                    outputRange: [height, 0],
                  }),
                },
              ],
            },
          ]}
        >
          {sheet ?? lastSheet}
        </Animated.View>
      </ModalWindow>
    </>
  );
}

/** Dims the app behind the sheet. It has its own animation, because it fades in while the sheet slides up. */
function StackBackdrop({ isOpen }: { isOpen: boolean }) {
  const tailwind = useTailwind();
  const { progress, isRendered } = useOverlayAnimation(isOpen, { duration: 100 });
  return (
    isRendered && (
      <Animated.View
        pointerEvents="none"
        style={[tailwind('absolute inset-0 z-50 bg-light-modal-popover'), { opacity: progress }]}
      />
    )
  );
}
