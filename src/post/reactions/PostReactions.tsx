/*
 * Connects the grade and star boxes to the user's own reaction. The board's reaction type picks
 * the box, `useOwnReaction` supplies the current value, and a submitted value goes back through
 * the same hook. The window closes before the request is sent, so a failure is reported by an
 * alert instead of inside the box.
 */
import { useState, type ComponentProps } from 'react';
import { useSelector } from 'react-redux';
import { useFormFactor } from '@/core/layout/useLayout';
import { selectCurrentUser } from '@/core/store/selectors';
import { useCorkelContext } from '@/surface/corkel/CorkelContext';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
import { CardWindow } from '@/ui/drawers/CardWindow';
import { useOwnReaction } from '../presenter/useOwnReaction';
import { PostGradeBox } from './PostGradeBox';
import { PostRatingBox } from './PostRatingBox';

type PostReactionsProps = {
  visible: boolean;
  onRequestClose: () => void;
  reactingPostId: number | null;
};

/**
 * Applies when the board reports no maximum. A maximum of 0 is kept, because `??` replaces null
 * and undefined but not 0.
 */
const defaultMaxGrade = 100;

/**
 * The window for giving a post stars or a grade. The post shows the new value only when the board's web page reports
 * it.
 */
export function PostReactions({ visible, onRequestClose, reactingPostId }: PostReactionsProps) {
  const user = useSelector(selectCurrentUser);
  const { wallReactionData, reactions } = useCorkelContext().webViewSurfaceState;
  const showGenericErrorAlert = useShowGenericErrorAlert();

  // `reactingPostId` is null as soon as the window starts to close. Keep the last ID so that the window doesn't go
  // blank.
  const [postId, setPostId] = useState(reactingPostId);
  // Setting state during render makes React render again at once, before the children. The
  // comparison stops this from looping. If the prop goes from 5 to null, 5 is kept, and a later 8
  // replaces it.
  if (reactingPostId !== null && reactingPostId !== postId) setPostId(reactingPostId);

  const type = wallReactionData?.type;
  const { ownValue, setOwnValue } = useOwnReaction({ reactions, postId, userId: user?.id, type });
  // Must stay below the hooks, which have to run in the same order on each render. Likes and votes
  // need no window, so they end here too.
  if (postId === null || (type !== 'grade' && type !== 'star')) return null;

  async function submit(value: number | null) {
    // Closes first so that the user doesn't wait for the service. If null is submitted and there
    // was no reaction, the window closes and no request is made.
    onRequestClose();
    try {
      await setOwnValue(value);
    } catch (failure) {
      console.warn('[PostReactions] Failed to update reaction:', failure);
      showGenericErrorAlert(undefined, failure);
    }
  }

  // The key gives each post a fresh grade box, as that box keeps a draft. The rating box has no
  // state and needs no key.
  return (
    <PostReactionContainer visible={visible} onRequestClose={onRequestClose}>
      {type === 'grade' ? (
        <PostGradeBox
          key={postId}
          initialGrade={ownValue}
          maxGrade={wallReactionData?.maxValue ?? defaultMaxGrade}
          onPressClose={onRequestClose}
          onPressSubmit={submit}
        />
      ) : (
        <PostRatingBox
          initialRating={ownValue}
          onPressClose={onRequestClose}
          onSelectRating={submit}
        />
      )}
    </PostReactionContainer>
  );
}

/**
 * Defined at module level so that it stays the same component between renders. Created inside
 * PostReactions, it would remount its children on each render and lose a half-typed grade.
 */
const PostReactionContainer = (props: ComponentProps<typeof CardWindow>) => (
  <CardWindow {...props} isCentered={useFormFactor() === 'tablet'} />
);
