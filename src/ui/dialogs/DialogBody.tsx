import { Children, type ReactNode } from 'react';
import { useHasEnoughHeight } from '@/core/keyboard/useHasEnoughHeight';
import { ScrollView, View } from '../primitives';

type DialogBodyProps = { children: ReactNode; buttons: ReactNode };

/**
 * A dialog's content with the buttons below it. If they don't fit on the screen, the content scrolls and the buttons
 * stay in place. If there is very little space, for example above the keyboard, the buttons scroll as well to leave
 * more room for the content. The surrounding card needs a padding of 16 points.
 */
export function DialogBody({ children, buttons }: DialogBodyProps) {
  const hasEnoughHeight = useHasEnoughHeight();

  return (
    <>
      {/* The extra padding at the bottom keeps a text field's error message from being cut off. */}
      <ScrollView
        className={['-mx-4 self-stretch flex-grow-0 flex-shrink', hasEnoughHeight && '-mb-4']}
        contentContainerClassName={['px-4 items-center', hasEnoughHeight && 'pb-4']}
      >
        {children}
        {!hasEnoughHeight && buttons}
      </ScrollView>
      {hasEnoughHeight && buttons}
    </>
  );
}

/** Shows buttons of equal width side by side, or below each other if their titles are too long. */
export function ButtonRow({ children }: { children: ReactNode }) {
  // Use 94% instead of 100% to leave room for the gaps.
  const minWidth = `${94 / Children.count(children)}%` as const;
  return (
    <View className="flex-row-natural flex-wrap gap-3">
      {Children.map(children, (button) => (
        <View className="flex-grow" style={{ minWidth, maxWidth: '100%' }}>
          {button}
        </View>
      ))}
    </View>
  );
}
