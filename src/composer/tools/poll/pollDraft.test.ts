import {
  toPollAttachment,
  isPollChoiceDisabled,
  isPollComplete,
  isSameDraft,
  pollDraftOf,
  withChoice,
} from './pollDraft';

const draftOf = (question: string, ...texts: string[]) =>
  texts.reduce((draft, text, index) => withChoice(draft, index, text), {
    ...pollDraftOf(),
    question,
  });

it.each([
  ['without a question', draftOf('', 'a', 'b'), false],
  ['with one choice', draftOf('q', 'a'), false],
  ['with two choices', draftOf('q', 'a', 'b'), true],
  ['with a space as the second choice', draftOf('q', 'a', ' '), true],
  ['with the longest allowed question', draftOf('q'.repeat(500), 'a', 'b'), true],
  ['with a question that is too long', draftOf('q'.repeat(501), 'a', 'b'), false],
  ['with the longest allowed choice', draftOf('q', 'a', 'b'.repeat(100)), true],
  ['with a choice that is too long', draftOf('q', 'a', 'b', 'c'.repeat(101)), false],
])('checks whether a poll %s can be saved', (_, draft, canSave) => {
  expect(isPollComplete(draft)).toBe(canSave);
});

it.each([
  [draftOf('q', 'a'), [false, false, true, true]],
  [draftOf('q', 'a', 'b'), [false, false, false, true]],
  [draftOf('q', 'a', 'b', 'c'), [false, false, false, false]],
  [draftOf('q', '', 'b', 'c', 'd'), [false, false, true, true]],
])('enables the optional choices one after another: %j', (draft, disabled) => {
  expect([0, 1, 2, 3].map((index) => isPollChoiceDisabled(draft, index))).toEqual(disabled);
});

it('saves the choices that have text, and keeps their text and other fields unchanged', () => {
  const saved = {
    type: 'poll',
    question: ' Where to? ',
    poll_choices: ['Sea', 'Wood', 'Town', 'Hill', 'Lake'].map((choice_text, index) => ({
      choice_text,
      poll_choice_id: index,
      total_votes: 0,
      user_voted: false,
    })),
  };
  const loaded = pollDraftOf(saved);
  const draft = withChoice(withChoice(loaded, 1, '  '), 3, ' Top ');
  expect(isSameDraft(draft, loaded)).toBe(false);
  expect(toPollAttachment(draft)).toEqual({
    type: 'poll',
    question: ' Where to? ',
    poll_choices: [
      saved.poll_choices[0],
      saved.poll_choices[2],
      { ...saved.poll_choices[3], choice_text: ' Top ' },
    ],
  });
});
