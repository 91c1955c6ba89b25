import { plainBoard } from './board_seed';

const subjects = [
  ['Algebra', '🔢', 'Squared paper'],
  ['Art', '🖍️', 'Confetti'],
  ['Biology', '🐝', 'Meadow'],
  ['Chemistry', '⚗️', 'Lagoon'],
  ['Drama', '🎭', 'Plum'],
  ['Geography', '🧭', 'Ocean floor'],
  ['History', '🏰', 'Desert'],
  ['Music', '🎶', 'Sunrise'],
  ['Physics', '⚙️', 'Night sky'],
  ['Spanish', '📖', 'Peach'],
] as const;
const formats = ['grid', 'stream', 'matrix', 'shelf'];
const schoolWeeks = 40;

/** Five years of a teacher who makes a board for each subject and week: 2,000 to scroll through. */
export const manyBoards = [2025, 2024, 2023, 2022, 2021].flatMap((year) =>
  Array.from({ length: schoolWeeks }, (_, index) => schoolWeeks - index).flatMap((week) =>
    subjects.map(([subject, icon, wallpaper], index) => ({
      ...plainBoard(
        `${subject} ${year}, week ${week}`,
        formats[(week + index) % formats.length]!,
        icon,
        wallpaper,
        [],
      ),
      owner: 'victor',
    })),
  ),
);
