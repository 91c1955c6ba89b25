import { fireEvent, render, screen } from '@testing-library/react-native';
import { PostReactionsAndCommentsView } from './PostReactionsAndCommentsView';
import { starsOf, votesOf } from './reactionCounts';
import type { ReactionData } from './ReactionView';

it.each([
  [3.2, 3, false],
  [3.25, 3, false],
  [3.3, 3, true],
  [3.75, 3, true],
  [3.8, 4, false],
])('an average of %s has %s full stars', (sum, full, hasHalf) => {
  expect(starsOf({ sum, totalReactionsCount: 1 })).toMatchObject({ full, hasHalf });
});

it.each([
  [3, 5, { up: 4, down: 1 }],
  [-1, 3, { up: 1, down: 2 }],
])('a sum of %s from %s votes is told apart', (sum, totalReactionsCount, votes) => {
  expect(votesOf({ sum, totalReactionsCount })).toEqual(votes);
});

const grades: ReactionData = { reactionType: 'grade', sum: 85, totalReactionsCount: 1 };

it.each([
  [true, undefined, 'Grade'],
  [true, { value: 85 }, '85/100'],
  [false, undefined, '85/100'],
])(
  'asks for a grade only whoever may give one (%s, %j)',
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
