import { Fragment, type ReactElement, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { createHostedValue } from '../createHostedValue';
import { ModalWindow } from '../dialogs/ModalWindow';
import { useAppearance } from '../motion/useAppearance';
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
  const { appearance, isDrawn } = useAppearance(isOpen);
  const { height } = useWindowDimensions();
  // The last one stays in sight while it slides out.
  const [lastSheet, setLastSheet] = useState(sheet);
  if (sheet && sheet !== lastSheet) setLastSheet(sheet);

  if (!lastSheet) return null; // none so far in this run
  return (
    <>
      <Veil isOpen={isOpen} />
      <ModalWindow
        visible={isDrawn}
        isClosing={!isOpen}
        opening={lastSheet.key}
        onRequestClose={dismiss}
      >
        <Animated.View
          pointerEvents="box-none"
          style={[
            StyleSheet.absoluteFill,
            {
              transform: [
                {
                  translateY: appearance.interpolate({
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

/** Dims the app itself, so that it does not slide with the sheet. */
function Veil({ isOpen }: { isOpen: boolean }) {
  const tailwind = useTailwind();
  const { appearance, isDrawn } = useAppearance(isOpen, { duration: 100 });
  return (
    isDrawn && (
      <Animated.View
        pointerEvents="none"
        style={[tailwind('absolute inset-0 z-50 bg-light-modal-popover'), { opacity: appearance }]}
      />
    )
  );
}
