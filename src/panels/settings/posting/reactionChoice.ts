import { toAsciiDigits } from '@/core/toAsciiDigits';
import type { ReactionType } from '@/surface/responses/reactions';
import { VALID_MAX_GRADE, VALID_MIN_GRADE } from '../form/settingsConstants';

/** `maxGrade` is only used by the type "grade". */
export type ReactionChoice = { type: ReactionType | null; maxGrade: number | null };

export function isReactionChanged(choice: ReactionChoice, saved: ReactionChoice): boolean {
  if (choice.type !== saved.type) return true;
  return choice.type === 'grade' && choice.maxGrade !== saved.maxGrade;
}

/** `maxGrade` is saved with every type of reaction, so it must be valid even if the type doesn't use it. */
export const canSaveReaction = ({ type, maxGrade }: ReactionChoice): boolean =>
  maxGrade === null ? type !== 'grade' : maxGrade >= VALID_MIN_GRADE && maxGrade <= VALID_MAX_GRADE;

/** Reads the number at the start of the text, and ignores the rest. */
export function parseMaxGrade(text: string): number | null {
  const grade = parseInt(toAsciiDigits(text), 10);
  return Number.isNaN(grade) ? null : grade;
}
