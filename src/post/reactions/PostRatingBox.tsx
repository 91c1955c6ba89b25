/*
 * Offers one row per number of stars and a last row that removes the rating. A press reports its
 * value to the parent at once, without a separate submit step. The box holds no state, so the
 * highlighted row follows `initialRating` directly.
 */
import { Fragment, type ReactNode } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { Icon } from '@/ui/icons/Icon';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { innerFocusRing } from '@/ui/useFocusRing';
import { ReactionBoxHeader } from './ReactionBoxHeader';

type PostRatingBoxProps = {
  /**
   * Null highlights none of the rows.
   */
  initialRating: number | null;
  onPressClose: () => void;
  /** Null removes the rating. */
  onSelectRating: (rating: number | null) => void;
};

/**
 * Serves both as the list of rows and as the supply of stars: the row for 3 draws
 * `ratings.slice(0, 3)`, which is three icons. The label "/5" is written separately and must
 * change along with this list.
 */
const ratings = [1, 2, 3, 4, 5];

export function PostRatingBox({ initialRating, onPressClose, onSelectRating }: PostRatingBoxProps) {
  const { __ } = useTranslation();

  return (
    <View>
      <ReactionBoxHeader title={__('Rate Post')} onPressClose={onPressClose} />
      {ratings.map((rating) => {
        // At most one row matches. It gets the selection colour and a checkmark, which the
        // automatic start margin pushes to the end.
        const isOwn = rating === initialRating;
        const color = isOwn
          ? 'text-selection-light dark:text-selection-dark'
          : 'text-dark-text-300 dark:text-light-text-300';
        // The key belongs on the fragment, because it is the outermost element of the list item
        // and holds both the row and its separator.
        return (
          <Fragment key={rating}>
            <RatingRow
              label={`${rating}/5`}
              isChosen={isOwn}
              onPress={() => onSelectRating(rating)}
            >
              {ratings.slice(0, rating).map((star) => (
                <Icon key={star} name="star_filled" className={color} />
              ))}
              {isOwn && <Icon name="checkmark_thicker" size={16} className={[color, 'ms-auto']} />}
            </RatingRow>
            <ItemSeparator />
          </Fragment>
        );
      })}
      <RatingRow label={__('Unrate')} onPress={() => onSelectRating(null)}>
        <AppText variant="body-sm">{__('Unrate')}</AppText>
      </RatingRow>
    </View>
  );
}

type RatingRowProps = {
  /**
   * Read out by screen readers. The star rows contain icons and no text, so without it they would
   * have no name.
   */
  label: string;
  /**
   * Left out for the row that removes the rating, which isn't shown as selected even if there is
   * no rating.
   */
  isChosen?: boolean;
  onPress: () => void;
  children: ReactNode;
};

function RatingRow({ label, isChosen, onPress, children }: RatingRowProps) {
  const tailwind = useTailwind();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ selected: isChosen }}
      className="flex-row-natural items-center min-h-12 px-4 gap-1"
      style={({ pressed }) => [
        innerFocusRing,
        pressed && tailwind('bg-light-ui-200 dark:bg-dark-ui-200'),
      ]}
      onPress={onPress}
    >
      {children}
    </Pressable>
  );
}
