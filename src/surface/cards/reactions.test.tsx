import { fireEvent, render, screen } from '@testing-library/react-native';
import { PostReactionsAndCommentsView } from './PostReactionsAndCommentsView';
import { getStarRating, getVoteCounts } from './reactionCounts';
import type { ReactionData } from './ReactionView';

it.each([
  [3.2, 3, false],
  [3.25, 3, false],
  [3.3, 3, true],
  [3.75, 3, true],
  [3.8, 4, false],
])('shows an average of %s as %s full stars, plus a half star: %s', (sum, full, hasHalf) => {
  expect(getStarRating({ sum, totalReactionsCount: 1 })).toMatchObject({ full, hasHalf });
});

it.each([
  [3, 5, { up: 4, down: 1 }],
  [-1, 3, { up: 1, down: 2 }],
])(
  'converts a sum of %s from %s votes to the numbers of upvotes and downvotes',
  (sum, totalReactionsCount, votes) => {
    expect(getVoteCounts({ sum, totalReactionsCount })).toEqual(votes);
  },
);

const grades: ReactionData = { reactionType: 'grade', sum: 85, totalReactionsCount: 1 };

it.each([
  [true, undefined, 'Grade'],
  [true, { value: 85 }, '85/100'],
  [false, undefined, '85/100'],
])(
  'asks for a grade only if the user can give one and has not given one yet (%s, %j)',
  (reactionsEnabled, userReaction, text) => {
    const onPressReaction = jest.fn();
    render(
      <PostReactionsAndCommentsView
        reactionData={{ ...grades, userReaction }}
        reactionsEnabled={reactionsEnabled}
        onPressReaction={onPressReaction}
        commentsEnabled={false}
      />,
    );
    fireEvent.press(screen.getByText(text));
    expect(onPressReaction).toHaveBeenCalledTimes(text === 'Grade' ? 1 : 0);
  },
);
