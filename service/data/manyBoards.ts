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

/**
 * 2,000 boards for testing long lists. They belong to a teacher who has created a board for each subject every week for
 * five years.
 */
export const manyBoards = [2025, 2024, 2023, 2022, 2021].flatMap((year) =>
  Array.from({ length: schoolWeeks }, (_, index) => schoolWeeks - index).flatMap((week) =>
    subjects.map(([subject, icon, wallpaper], index) => ({
      title: `${subject} ${year}, week ${week}`,
      viz: formats[(week + index) % formats.length]!,
      icon,
      wallpaper,
      owner: 'victor',
      posts: [],
    })),
  ),
);
