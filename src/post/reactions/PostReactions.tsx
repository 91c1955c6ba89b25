import { useState, type ComponentProps } from 'react';
import { useSelector } from 'react-redux';
import { whileSamePerson } from '@/core/whileHere';
import { useFormFactor } from '@/core/layout/useLayout';
import { selectCurrentUser } from '@/core/store/selectors';
import { useCorkelContext } from '@/surface/corkel/CorkelContext';
import { useSurfaceReactionOperations } from '@/surface/responses/useSurfaceReactionOperations';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
import { CardWindow } from '@/ui/drawers/CardWindow';
import { PostGradeBox } from './PostGradeBox';
import { PostRatingBox } from './PostRatingBox';

type PostReactionsProps = {
  visible: boolean;
  onRequestClose: () => void;
  reactingPostId: number | null;
};

/** The best grade of a board that names none. */
const defaultMaxGrade = 100;

/** Where a person gives a post stars or a grade. It closes at once; the board's page then tells the new value. */
export function PostReactions({ visible, onRequestClose, reactingPostId }: PostReactionsProps) {
  const user = useSelector(selectCurrentUser);
  const { wallReactionData, reactions } = useCorkelContext().webViewSurfaceState;
  const { createReaction, updateReaction, deleteReaction } = useSurfaceReactionOperations();
  const showGenericErrorAlert = useShowGenericErrorAlert();

  // While it closes, its owner has already forgotten the post.
  const [postId, setPostId] = useState(reactingPostId);
  if (reactingPostId !== null && reactingPostId !== postId) setPostId(reactingPostId);

  const reactionType = wallReactionData?.type;
  if (postId === null || (reactionType !== 'grade' && reactionType !== 'star')) return null;

  const ownReaction = reactions.find(
    (reaction) =>
      reaction.wishId === postId &&
      reaction.userId === user?.id &&
      reaction.reactionType === reactionType,
  );

  const send = async (value: number | null) => {
    if (value === null) {
      if (ownReaction) await deleteReaction(ownReaction);
    } else if (ownReaction) {
      await updateReaction({ id: ownReaction.id, value, reactionType });
    } else {
      await createReaction({ wishId: postId, value, reactionType });
    }
  };

  async function submit(value: number | null) {
    onRequestClose();
    try {
      await whileSamePerson(send(value));
    } catch (failure) {
      console.warn('[PostReactions] Failed to update reaction:', failure);
      showGenericErrorAlert(undefined, failure);
    }
  }

  const ownValue = ownReaction?.value ?? null;
  return (
    <PostReactionContainer visible={visible} onRequestClose={onRequestClose}>
      {reactionType === 'grade' ? (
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

const PostReactionContainer = (props: ComponentProps<typeof CardWindow>) => (
  <CardWindow {...props} isCentered={useFormFactor() === 'tablet'} />
);
