import { Children, type ReactNode } from 'react';
import { useIsRoomy } from '@/core/keyboard/useIsRoomy';
import { ScrollView, View } from '../primitives';

type DialogBodyProps = { children: ReactNode; buttons: ReactNode };

/**
 * What a dialog says, and the buttons below it. The text scrolls when the window is too low for it, in a very low
 * one the buttons with it, since they would leave too little of the text. Both reach to the sides of a card that has a
 * padding of 16 points.
 */
export function DialogBody({ children, buttons }: DialogBodyProps) {
  const isRoomy = useIsRoomy();

  return (
    <>
      {/* Reaches below its text, where a field's message would be cut off. */}
      <ScrollView
        className={['-mx-4 self-stretch flex-grow-0 flex-shrink', isRoomy && '-mb-4']}
        contentContainerClassName={['px-4 items-center', isRoomy && 'pb-4']}
      >
        {children}
        {!isRoomy && buttons}
      </ScrollView>
      {isRoomy && buttons}
    </>
  );
}

/** Buttons of the same width side by side, or below each other when a title needs more than its share. */
export function ButtonRow({ children }: { children: ReactNode }) {
  // A little less than the share, since the gaps take theirs too.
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
