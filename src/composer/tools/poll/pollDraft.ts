import type { PollAttachmentProps, PollChoice } from '@/records/WishContent';

/** Both limits are in UTF-16 code units, like `String.length`. */
export const pollQuestionCharLimit = 500;
export const pollOptionCharLimit = 100;

const requiredChoices = 2;
const maxChoices = 4;

/** The poll being edited. It always has four choices, of which the last two may stay empty. */
export type PollDraft = { question: string; choices: PollChoice[] };

function getPollChoices(poll?: PollAttachmentProps): PollChoice[] {
  const choices: PollChoice[] = poll?.poll_choices.slice(0, maxChoices) ?? [];
  while (choices.length < maxChoices) choices.push({ choice_text: '' });
  return choices;
}

export const pollDraftOf = (poll?: PollAttachmentProps): PollDraft => ({
  question: poll?.question ?? '',
  choices: getPollChoices(poll),
});

export const isOptionalChoice = (index: number) => index >= requiredChoices;

/** An optional choice is enabled once all choices before it are filled in. */
export const isPollChoiceDisabled = ({ choices }: PollDraft, index: number): boolean =>
  isOptionalChoice(index) && choices.slice(0, index).some(({ choice_text }) => choice_text === '');

export const isQuestionTooLong = ({ question }: PollDraft) =>
  question.length > pollQuestionCharLimit;
export const isChoiceTooLong = ({ choice_text }: PollChoice) =>
  choice_text.length > pollOptionCharLimit;

export const isPollComplete = (draft: PollDraft): boolean =>
  draft.question !== '' &&
  draft.choices.every(({ choice_text }, index) => isOptionalChoice(index) || choice_text !== '') &&
  !isQuestionTooLong(draft) &&
  !draft.choices.some(isChoiceTooLong);

export const isSameDraft = (one: PollDraft, other: PollDraft): boolean =>
  one.question === other.question &&
  one.choices.every(({ choice_text }, index) => choice_text === other.choices[index]?.choice_text);

export const withChoice = (draft: PollDraft, index: number, choice_text: string): PollDraft => ({
  ...draft,
  choices: draft.choices.map((choice, at) => (at === index ? { ...choice, choice_text } : choice)),
});

export const toPollAttachment = ({ question, choices }: PollDraft): PollAttachmentProps => ({
  type: 'poll',
  question,
  poll_choices: choices.filter(({ choice_text }) => choice_text.trim() !== ''),
});
