/*
 * Lets the user type a grade on a keypad and submit it. The typed value is a draft in local state:
 * the keypad's presenter changes it, the checks here decide whether it can be submitted, and it
 * leaves the box when Submit is pressed. A caret blinks beside the placeholder while there is no
 * grade.
 */
import { useEffect, useState } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useTranslation } from '@/i18n/IntlProvider';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { GradeKeypadView } from './GradeKeypadView';
import { ReactionBoxHeader } from './ReactionBoxHeader';
import { useGradeKeypadPresenter } from './useGradeKeypadPresenter';

type PostGradeBoxProps = {
  /**
   * Null if the user hasn't graded the post.
   */
  initialGrade: number | null;
  maxGrade: number;
  onPressClose: () => void;
  /** Null removes the grade. */
  onPressSubmit: (grade: number | null) => void;
};

export function PostGradeBox({
  initialGrade,
  maxGrade,
  onPressClose,
  onPressSubmit,
}: PostGradeBoxProps) {
  const { __ } = useTranslation();
  // The initial value is read when the box mounts, and later changes of the prop don't replace the
  // draft. To show another post's grade, the parent must mount a new box, which PostReactions does
  // with a key.
  const [grade, setGrade] = useState(initialGrade);
  const keypad = useGradeKeypadPresenter({ grade, setGrade, maxGrade });
  // True if the board's maximum grade was lowered after the user had graded the post.
  const isAboveMaximum = grade !== null && grade > maxGrade;
  // Null is valid because submitting it removes the grade, and so is 0. With a maximum of 10, both
  // 12 and a fraction such as 7.5 disable the button.
  const isValid = grade === null || (Number.isInteger(grade) && grade >= 0 && !isAboveMaximum);

  // The message line ends with a no-break space, so it keeps its height when there is no message
  // and the keypad doesn't jump. "Perfect!" is left out for a grade of 0, which would otherwise
  // earn it on a board whose maximum is 0.
  return (
    <View>
      <ReactionBoxHeader
        title={__('Grade Post')}
        onPressClose={onPressClose}
        EndContent={
          <PlainButton
            title={__('Submit')}
            buttonStyle="primary"
            disabled={!isValid}
            onPress={() => onPressSubmit(grade)}
          />
        }
      />
      {/* Grades are written from left to right in every language. */}
      <View className="flex-row items-center gap-1 px-4 min-h-11">
        <View className="flex-1 flex-row items-center justify-end gap-0.5">
          {grade === null ? (
            <AppText
              variant="heading-2"
              className="flex-shrink text-right text-dark-text-400 dark:text-light-text-400"
            >
              {__('No grade')}
            </AppText>
          ) : (
            <AppText variant="heading-1">{grade}</AppText>
          )}
          <Caret isShown={grade === null} />
        </View>
        <AppText variant="body-sm" className="flex-1 text-left">
          /{maxGrade}
        </AppText>
      </View>
      <AppText
        variant="body-sm"
        accessibilityLiveRegion="polite"
        className={[
          'text-center px-4 pb-4',
          isAboveMaximum ? 'text-danger-100' : secondaryTextClass,
        ]}
      >
        {isAboveMaximum &&
          __('Overachiever! The maximum grade is %{max_grade}', { max_grade: maxGrade })}
        {grade !== 0 && grade === maxGrade && __('Perfect!')}
        {'\u00A0'}
      </AppText>
      <GradeKeypadView {...keypad} style={{ paddingHorizontal: 16, paddingBottom: 16 }} />
    </View>
  );
}

/**
 * Stays mounted while hidden and takes up the same width, so the grade doesn't shift when the
 * caret disappears.
 */
function Caret({ isShown }: { isShown: boolean }) {
  const tailwind = useTailwind();
  const isMotionReduced = useIsMotionReduced();
  const opacity = useSharedValue(1);

  useEffect(() => {
    // Setting a shared value cancels its running animation. If the user turns on reduced motion in
    // the middle of a blink, the caret therefore ends up solid instead of half faded.
    opacity.set(1);
    if (isMotionReduced) return;
    // Fades from 1 to 0 in 500 ms. The repeat count of -1 means endless, and `true` plays
    // alternate runs backwards, so a full blink takes one second.
    const blink = withTiming(0, { duration: 500, easing: Easing.inOut(Easing.ease) });
    opacity.set(withRepeat(blink, -1, true));
  }, [isMotionReduced, opacity]);

  // The animation keeps running while the caret is hidden, and this style overrides it with 0.
  const blinkingStyle = useAnimatedStyle(() => ({ opacity: isShown ? opacity.get() : 0 }));
  return (
    <Animated.View
      style={[tailwind('w-0.5 h-[30px] bg-selection-light dark:bg-selection-dark'), blinkingStyle]}
    />
  );
}
