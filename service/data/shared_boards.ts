import { activatorBoardId } from '../configuration';
import type { BoardSeed } from './board_seed';

/** Boards that colleagues, students and other schools share with each other. */
export const sharedBoards: BoardSeed[] = [
  {
    title: 'Roman roads',
    owner: 'ann_okafor',
    viz: 'grid',
    icon: '🏛',
    wallpaper: 'Paper cut',
    collaborators: { ada: 'write' },
    reactions: 'grade',
    posts: [
      [
        'ann_okafor',
        'Straight on',
        'Why did the Romans build straight roads? Collect three reasons.',
        { picture: '🏛' },
      ],
      ['ada', 'For the maths lesson', 'We could measure one on the map together.'],
    ],
  },
  {
    title: 'Shared lesson plans',
    owner: 'ann_okafor',
    viz: 'shelf',
    icon: '🗂️',
    wallpaper: 'Corkboard',
    collaborators: { ada: 'administer' },
    sections: ['Autumn', 'Spring'],
    posts: [['ann_okafor', 'Week 1', 'Names, rules and one silly game.', { section: 'Autumn' }]],
  },
  {
    title: 'Report card drafts',
    owner: 'ann_okafor',
    viz: 'table',
    icon: '🔒',
    wallpaper: 'Blackboard',
    privacy: 'private',
    posts: [['ann_okafor', 'Not finished', 'Only I can see this.']],
  },
  {
    title: 'Quiz answers',
    owner: 'ann_okafor',
    viz: 'stream',
    icon: '❓',
    wallpaper: 'Dusk',
    privacy: 'password_protected',
    password: 'hadrian',
    posts: [['ann_okafor', 'Question 1', 'It was Hadrian.']],
  },
  {
    title: 'School rules',
    owner: 'ann_okafor',
    viz: 'stream',
    icon: '🏫',
    wallpaper: 'Chalk',
    privacy: 'public',
    right: 'read',
    posts: [['ann_okafor', 'Please walk in the corridors', 'Running is for the playground.']],
  },
  {
    title: 'Museum partners',
    owner: 'ann_okafor',
    library: 'history_department',
    viz: 'grid',
    icon: '🖼️',
    wallpaper: 'Lavender hills',
    collaborators: { ada: 'read' },
    posts: [
      ['ann_okafor', 'City museum', 'Free for school classes on Tuesdays.', { picture: '🖼️' }],
    ],
  },
  {
    title: 'Chemistry cupboard',
    owner: 'ada',
    library: 'science_department',
    viz: 'table',
    icon: '🧪',
    wallpaper: 'Lagoon',
    posts: [
      ['ada', 'Vinegar', 'Two bottles left.'],
      ['ann_okafor', 'Balloons', 'I borrowed ten.'],
    ],
  },
  {
    title: 'Experiments that always work',
    owner: 'ann_okafor',
    library: 'science_department',
    viz: 'grid',
    icon: '⚗️',
    wallpaper: 'Ocean floor',
    privacy: 'library_wide_listed',
    posts: [['ada', 'The egg in the bottle', 'Bring more eggs than you need.', { picture: '🥚' }]],
  },
  {
    title: 'Getting started with boards',
    owner: 'ann_okafor',
    library: 'staff_training',
    viz: 'stream',
    icon: '🎓',
    wallpaper: 'Sunrise',
    privacy: 'library_wide_listed',
    right: 'read',
    posts: [['ann_okafor', 'Step 1', 'Make a board. You cannot break anything.']],
  },
  {
    title: 'What I did this summer',
    owner: 'mateo',
    viz: 'stream',
    icon: '🏖️',
    wallpaper: 'Coast',
    privacy: 'public',
    posts: [['mateo', 'The sea', 'I can dive for 20 seconds now.', { picture: '🏖️' }]],
  },
  {
    title: 'حديقة المدرسة',
    owner: 'layla',
    viz: 'grid',
    icon: '🌻',
    wallpaper: 'Garden',
    posts: [['layla', 'زرعنا اليوم', 'عباد الشمس والنعناع.', { picture: '🌻' }]],
  },
  {
    title: 'Staff noticeboard',
    owner: 'helen',
    library: 'acme_academy',
    viz: 'shelf',
    icon: '📌',
    wallpaper: 'Corkboard',
    privacy: 'org_wide_listed',
    sections: ['This week', 'Later'],
    posts: [
      ['helen', 'Fire drill', 'Thursday, 10:40. Please act surprised.', { section: 'This week' }],
      ['helen', 'New timetable', 'Comes after the holidays.', { section: 'Later' }],
    ],
  },
  {
    title: 'Debate club',
    owner: 'helen',
    viz: 'stream',
    icon: '🎤',
    wallpaper: 'Plum',
    collaborators: { ben: 'write' },
    posts: [['ben', 'Topic', 'Should homework be optional?', { likes: ['ben'] }]],
  },
];

/** Boards on which students collect their own work. */
export const portfolioBoards: BoardSeed[] = [
  {
    title: 'Portfolio of Mateo',
    owner: 'mateo',
    viz: 'grid',
    icon: '🗂️',
    wallpaper: 'Peach',
    posts: [['mateo', 'My best essay', 'About the lighthouse.']],
  },
];

export const developerBoard: BoardSeed = {
  id: activatorBoardId,
  title: 'Under the hood',
  owner: 'tom',
  viz: 'stream',
  icon: '⚙️',
  wallpaper: 'Blackboard',
  right: 'read',
  posts: [
    ['tom', 'Developer menu', 'You have it from now on, at the end of the dashboard’s own menu.'],
  ],
};

/**
 * Public boards by teachers from other schools. The first page of twenty results has no maps so that tests can check
 * that the app loads another page to find them.
 */
export const galleryBoards: BoardSeed[] = (
  [
    ['Build a paper bridge', 'grid', '🌉', 'Sky'],
    ['Thirty warm-up questions', 'stream', '☕', 'Peach'],
    ['Shakespeare in emojis', 'grid', '🎭', 'Plum'],
    ['Number talks', 'matrix', '🔢', 'Squared paper'],
    ['Bees and why we need them', 'grid', '🐝', 'Sunflower'],
    ['Life in a medieval castle', 'shelf', '🏰', 'Lavender hills'],
    ['Feelings check-in', 'matrix', '💙', 'Waves'],
    ['The human heart', 'free', '❤️', 'Rose'],
    ['Moon phases', 'timeline_v2', '🌙', 'Night sky'],
    ['Two truths and a lie', 'stream', '🤥', 'Confetti'],
    ['Folk tales of the world', 'grid', '📖', 'Pine forest'],
    ['Design a healthy city', 'free', '🏙️', 'Mint'],
    ['Learning Spanish with songs', 'shelf', '🎶', 'Sunrise'],
    ['Famous women in science', 'timeline_v2', '👩‍🔬', 'Lagoon'],
    ['Chess openings for beginners', 'grid', '♟️', 'Blackboard'],
    ['Photo challenge: shadows', 'matrix', '📷', 'Dusk'],
    ['Simple machines', 'grid', '⚙️', 'Chalk'],
    ['Debate: zoos', 'shelf', '🦒', 'Meadow'],
    ['Sketch a day', 'matrix', '🖍️', 'Dots'],
    ['Rock collection', 'grid', '🪨', 'Desert'],
    ['Explorers and their routes', 'map', '🧭', 'Ocean floor'],
    ['Street food around the world', 'map', '🌮', 'Orchard'],
    ['Endangered animals', 'map', '🐼', 'Garden'],
    ['Ocean layers', 'timeline', '🐙', 'Ocean floor'],
  ] as const
).map(([title, viz, icon, wallpaper], index): BoardSeed => ({
  title,
  viz,
  icon,
  wallpaper,
  owner: ['rosa', 'tom', 'yuki'][index % 3]!,
  privacy: 'public',
  right: 'read',
  posts: [['rosa', title, 'Feel free to copy this board for your class.', { picture: icon }]],
}));
