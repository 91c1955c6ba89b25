type GradeKeypad = {
  /** Null means no grade. */
  grade: number | null;
  setGrade: (grade: number | null) => void;
  maxGrade: number;
};

const digits = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];

/** Returns the keypad's props. Disables the digits that would make the grade exceed the maximum. */
export function useGradeKeypadPresenter({ grade, setGrade, maxGrade }: GradeKeypad) {
  const withDigit = (digit: number) => (grade ?? 0) * 10 + digit;
  return {
    disabledKeys: digits.filter((digit) => withDigit(digit) > maxGrade),
    onPressKeypadNumber: (digit: number) => setGrade(withDigit(digit)),
    onPressDelete: () => setGrade(Math.floor((grade ?? 0) / 10) || null),
  };
}
