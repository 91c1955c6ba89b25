import { createBoardSeed } from './board_seed';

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

/** 2,000 boards for testing long lists: five years of a teacher who creates one for each subject and week. */
export const manyBoards = [2025, 2024, 2023, 2022, 2021].flatMap((year) =>
  Array.from({ length: schoolWeeks }, (_, index) => schoolWeeks - index).flatMap((week) =>
    subjects.map(([subject, icon, wallpaper], index) => ({
      ...createBoardSeed(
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
