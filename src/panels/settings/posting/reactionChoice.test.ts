import {
  canSaveReaction,
  isReactionChanged,
  parseMaxGrade,
  type ReactionChoice,
} from './reactionChoice';

const choice = (type: ReactionChoice['type'], maxGrade: number | null = null) => ({
  type,
  maxGrade,
});

it.each([
  ['another kind of reaction as a change', choice('like'), choice('vote', 100), true],
  ['a new maximum grade for likes as no change', choice('like'), choice('like', 100), false],
  ['the same maximum grade as no change', choice('grade', 10), choice('grade', 10), false],
  ['another maximum grade as a change', choice('grade', 10), choice('grade', 20), true],
  ['turning reactions off as a change', choice('star'), choice(null, 100), true],
])('treats %s', (_, saved, chosen, isChanged) => {
  expect(isReactionChanged(chosen, saved)).toBe(isChanged);
});

it.each([
  [choice('grade', 1), true],
  [choice('grade', 100), true],
  [choice('grade', 0), false],
  [choice('grade', 101), false],
  [choice('grade'), false],
  [choice('like'), true],
  [choice('like', 500), false],
])('determines whether %j can be saved: %s', (chosen, canSave) => {
  expect(canSaveReaction(chosen)).toBe(canSave);
});

it.each([
  ['30', 30],
  [' 12 points', 12],
  ['۱۲', 12],
  ['٣٠', 30],
  ['१९', 19],
  ['৪৫', 45],
  ['1.5', 1],
  ['-3', -3],
  ['', null],
  ['ten', null],
])('reads %j as %s', (text, grade) => {
  expect(parseMaxGrade(text)).toBe(grade);
});
