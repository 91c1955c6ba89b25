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
  ['another kind of reaction', choice('like'), choice('vote', 100), true],
  ['a maximum grade, which likes do not use', choice('like'), choice('like', 100), false],
  ['the same maximum grade', choice('grade', 10), choice('grade', 10), false],
  ['another maximum grade', choice('grade', 10), choice('grade', 20), true],
  ['reactions turned off', choice('star'), choice(null, 100), true],
])('determines whether the choice has changed: %s', (_, saved, chosen, isChanged) => {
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
])('can save %j: %s', (chosen, canSave) => {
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
