import { staticHost } from '../configuration';
import { type BoardSeed, createBoardSeed, type PostSeed } from './boardSeed';

const books = [
  ['Charlotte’s Web', 'A spider who can write. I cried at the end.'],
  ['The Secret Garden', 'It starts slowly, but the garden is worth it.'],
  ['Matilda', 'Miss Honey is the best teacher in any book.'],
  ['The Wild Robot', 'A robot learns to live with animals on an island.'],
  ['Journey to the River Sea', 'Now I want to see the Amazon.'],
  ['Pippi Longstocking', 'Nobody tells Pippi what to do.'],
  ['The Hobbit', 'Long, but the riddles in the dark are great.'],
  ['Wonder', 'It makes you think about how you look at people.'],
  ['The Iron Man', 'Short and a bit scary at the beginning.'],
  ['Emil and the Detectives', 'A whole gang of children catches one thief.'],
  ['Number the Stars', 'We talked about it at home for a long time.'],
  ['Swallows and Amazons', 'Sailing, maps and camping without parents.'],
  ['The Little Prince', 'I liked the fox most.'],
] as const;
const readers = ['mateo', 'priya', 'jonas', 'chloe', 'ada'];

/** One post for each book and reader, enough to fill several pages of results. */
const readingLog = books.flatMap(([title, verdict], book) =>
  readers.map((reader, index): PostSeed => [
    reader,
    title,
    index === book % readers.length
      ? verdict
      : ['Finished it on Sunday.', 'Half way through.', 'Read it with my sister.', 'Four stars.'][
          (book + index) % 4
        ]!,
  ]),
);

/** A class teacher's boards from one school year. The most recently changed board is first. */
export const classBoards: BoardSeed[] = [
  {
    title: 'Volcanoes',
    viz: 'grid',
    icon: '🌋',
    wallpaper: 'Desert',
    description: 'Year 5 science: what happens below our feet?',
    collaborators: { ann_okafor: 'write', mateo: 'write', priya: 'write' },
    reactions: 'like',
    followers: ['mateo', 'priya'],
    drafts: [
      ['ada', 'Volcano quiz', 'Ten questions for Friday. Still needs the answers.'],
      ['ada', '', 'Ask the museum for a guide?', { color: 'green' }],
    ],
    posts: [
      [
        'ada',
        'Start here',
        'Read one page of the link, then add one fact and a picture. Say where you found it!',
        { link: 'https://museum.example.org/volcanoes', color: 'orange' },
      ],
      [
        'mateo',
        'Shield volcanoes',
        'They are wide and flat because the lava is thin and runs a long way. Mauna Loa is the biggest.',
        {
          picture: '🌋',
          likes: ['ada', 'priya', 'jonas'],
          comments: [
            ['ada', 'Great comparison! How tall is it from the sea floor?'],
            ['mateo', 'More than 9 km. That is taller than Everest!'],
          ],
        },
      ],
      [
        'priya',
        'Why do people live there?',
        'The ash makes the soil very good for farming. My uncle’s village grows coffee next to one.',
        { picture: '🌱', likes: ['ada'], comments: [['jonas', 'I would still be scared.']] },
      ],
      [
        'jonas',
        'Our baking soda volcano',
        'We used 3 spoons of baking soda. The red colour is beetroot juice.',
        { picture: '🧪', likes: ['mateo', 'chloe', 'priya', 'ada'] },
      ],
      [
        'chloe',
        'New word: magma',
        'It is called magma below the ground and lava above it.',
        {
          markup: `<p><img src="https://${staticHost}/pictures/1f9ea.jpg" alt="" /></p>
            <p><a href="https://museum.example.org/words">More words from below</a></p>`,
        },
      ],
      [
        'ada',
        'What shall we build next?',
        '',
        {
          poll: [
            'What shall we build next?',
            ['An earthquake table', 'mateo', 'jonas'],
            ['A geyser', 'priya'],
            ['A model of the Earth'],
          ],
        },
      ],
    ],
  },
  {
    title: 'Field trip: Maritime Museum',
    viz: 'shelf',
    icon: '🚢',
    wallpaper: 'Coast',
    description: 'Everything for 14 May in one place.',
    collaborators: { ann_okafor: 'administer' },
    sections: ['Before we go', 'At the museum', 'Photos'],
    posts: [
      [
        'ada',
        'Packing list',
        'Lunch, water, rain jacket, pencil. No phones, please.',
        { section: 'Before we go', picture: '🎒' },
      ],
      [
        'ann_okafor',
        'Bus times',
        'We leave at 8:15 from the main gate and are back at 15:30.',
        { section: 'Before we go', picture: '🚌' },
      ],
      [
        'ada',
        'Permission slips',
        'Three are still missing. Please send yours by email.',
        { section: 'Before we go', color: 'red', link: 'mailto:ada@corkel.test' },
      ],
      [
        'ann_okafor',
        'Find these five objects',
        'A sextant, a ship’s bell, a message in a bottle, a figurehead and a very old biscuit.',
        { section: 'At the museum', picture: '🧭' },
      ],
      [
        'mateo',
        'Question for the guide',
        'How did sailors know where they were at night?',
        {
          section: 'At the museum',
          link: 'tel:+15550100',
          comments: [['priya', 'With the stars, I think.']],
        },
      ],
      [
        'chloe',
        'The big anchor',
        'It is heavier than our bus!',
        { section: 'Photos', picture: '⛵', likes: ['ada', 'mateo'] },
      ],
    ],
  },
  {
    title: 'Where our families come from',
    viz: 'map',
    icon: '🌍',
    wallpaper: 'Meadow',
    description: 'Put a pin on a place that matters to your family.',
    posts: [
      [
        'ada',
        'My grandmother’s island',
        'She had eleven cows and one very bad-tempered goose.',
        { place: ['Gotland, Sweden', 57.47, 18.49], picture: '🐄' },
      ],
      [
        'mateo',
        'Oaxaca',
        'We visit every second summer. The food is the best part.',
        { place: ['Oaxaca, Mexico', 17.07, -96.72], picture: '🌮' },
      ],
      [
        'priya',
        'Kochi',
        'You can see the fishing nets from my aunt’s window.',
        { place: ['Kochi, India', 9.93, 76.27], picture: '🎣' },
      ],
      [
        'jonas',
        'Leipzig',
        'My parents met in the zoo. Both worked there!',
        { place: ['Leipzig, Germany', 51.34, 12.37], picture: '🦁' },
      ],
      [
        'chloe',
        'Saint-Malo',
        'My grandfather builds boats.',
        { place: ['Saint-Malo, France', 48.65, -2.03], picture: '⛵' },
      ],
    ],
  },
  {
    title: 'Reading log',
    viz: 'stream',
    icon: '📚',
    wallpaper: 'Chalk',
    description: 'One line for every book you read this year.',
    reactions: 'star',
    posts: readingLog,
  },
  {
    title: 'Homework, week 19',
    viz: 'shelf',
    icon: '📝',
    wallpaper: 'Squared paper',
    sections: ['Monday', 'Wednesday', 'Friday'],
    posts: [
      [
        'ada',
        'Maths',
        'Page 84, numbers 3 to 8. Number 9 is for the brave.',
        { section: 'Monday', color: 'blue' },
      ],
      [
        'ada',
        'Reading',
        'Chapter 5. Write down two words that are new to you.',
        { section: 'Monday' },
      ],
      [
        'ada',
        'Science',
        'Measure your shadow at breakfast and at four o’clock.',
        {
          section: 'Wednesday',
          color: 'green',
          comments: [
            ['chloe', 'What if it rains?'],
            ['ada', 'Then we try again on Thursday.'],
          ],
        },
      ],
      ['ada', 'Nothing!', 'Enjoy the long weekend.', { section: 'Friday', picture: '🏖️' }],
    ],
  },
  createBoardSeed('The water cycle', 'free', '💧', 'Sky', [
    ['ada', 'Evaporation', 'The sun warms the sea and water rises as vapour.', { picture: '☀️' }],
    ['ada', 'Condensation', 'High up it is cold, and tiny drops make a cloud.', { picture: '☁️' }],
    ['ada', 'Rain', 'The drops grow heavy and fall.', { picture: '🌧️' }],
  ]),
  createBoardSeed('Great inventions', 'timeline_v2', '💡', 'Paper cut', [
    [
      'priya',
      '1440: the printing press',
      'Suddenly a book cost less than a house.',
      { picture: '📖' },
    ],
    [
      'jonas',
      '1804: the steam locomotive',
      'It pulled ten tons of iron and seventy people.',
      { picture: '🚂' },
    ],
    ['mateo', '1903: the first flight', 'It lasted twelve seconds.', { picture: '✈️' }],
    [
      'chloe',
      '1969: people on the moon',
      'The computer on board was weaker than a calculator.',
      { picture: '🚀' },
    ],
  ]),
  {
    title: 'Class rules we made together',
    viz: 'matrix',
    icon: '🤝',
    wallpaper: 'Corkboard',
    reactions: 'vote',
    posts: [
      [
        'chloe',
        'One person talks at a time',
        'The talking stick helps.',
        { likes: ['ada', 'mateo', 'priya'] },
      ],
      [
        'jonas',
        'Ask three, then me',
        'Ask three classmates before you ask the teacher.',
        { likes: ['ada'] },
      ],
      [
        'priya',
        'Mistakes are allowed',
        'Nobody laughs at a wrong answer.',
        { likes: ['ada', 'chloe', 'jonas', 'mateo'] },
      ],
    ],
  },
  createBoardSeed('Fractions with pizza', 'grid', '🍕', 'Peach', [
    ['ada', 'Three eighths', 'Draw it, fold it or eat it. Then post a photo.', { picture: '🍕' }],
    ['mateo', 'Mine is equal', 'Two eighths are one quarter. I ate the proof.'],
  ]),
  createBoardSeed('Questions for the author', 'stream', '✍️', 'Lavender hills', [
    ['chloe', 'Where do you write?', 'At a desk, in bed or on the train?'],
    ['jonas', 'Is the dog real?', 'I hope so.', { likes: ['chloe', 'priya'] }],
  ]),
  createBoardSeed('Plant diary', 'timeline', '🌱', 'Garden', [
    ['priya', 'Day 1', 'Three beans in wet cotton wool.', { picture: '🌱' }],
    ['priya', 'Day 6', 'One has a root as long as my fingernail!', { picture: '🔍' }],
    ['priya', 'Day 12', 'Two leaves. The third bean did nothing at all.', { picture: '🌿' }],
  ]),
  {
    title: 'Planets, group work',
    viz: 'shelf',
    icon: '🪐',
    wallpaper: 'Deep space',
    sections: ['Rocky', 'Gas and ice'],
    posts: [
      [
        'mateo',
        'Mars',
        'A year there has 687 days. Two birthdays less!',
        { section: 'Rocky', picture: '🚀' },
      ],
      [
        'chloe',
        'Saturn',
        'It would float, if you found a bathtub that big.',
        { section: 'Gas and ice', picture: '🪐' },
      ],
    ],
  },
  {
    title: 'Parents’ evening',
    viz: 'table',
    icon: '📅',
    wallpaper: 'Chalk',
    privacy: 'private',
    posts: [
      ['ada', '17:00', 'Family Ruiz'],
      ['ada', '17:15', 'Family Nair'],
      ['ada', '17:30', 'Family Weber'],
    ],
  },
  createBoardSeed('Spelling words', 'grid', '✏️', 'Sunflower', [
    ['ada', 'Week 19', 'necessary, rhythm, separate, island, knight'],
    [
      'jonas',
      'A trick for “necessary”',
      'One collar and two sleeves: one c, two s.',
      { likes: ['ada', 'mateo'] },
    ],
  ]),
  {
    title: 'Winter concert',
    viz: 'stream',
    icon: '🎻',
    wallpaper: 'Snow',
    collaborators: { ann_okafor: 'edit' },
    posts: [
      [
        'ada',
        'Programme',
        'Choir, recorders, the Year 5 percussion piece, then cake.',
        { picture: '🎻' },
      ],
      ['ann_okafor', 'Chairs', 'I asked for 120. We have 96 and some benches.'],
    ],
  },
  createBoardSeed('Exit tickets', 'grid', '🎟️', 'Mint', [
    ['mateo', 'One thing I learned', 'Sound needs something to travel through.'],
    ['chloe', 'Still not clear', 'Why is space silent then?'],
  ]),
  createBoardSeed('Science fair ideas', 'grid', '🔬', 'Lagoon', [
    ['jonas', 'Which bridge holds most?', 'Paper, sticks or spaghetti.', { picture: '🌉' }],
    ['priya', 'Do plants like music?', 'I have two beans and a radio.'],
  ]),
  createBoardSeed('Birds at our window', 'stream', '🐦', 'Pine forest', [
    ['chloe', 'Blue tit', 'It hangs upside down to eat.', { picture: '🐦' }],
    ['ada', 'Robin', 'The same one every morning. We call him Sir.'],
  ]),
  createBoardSeed('Art gallery: self-portraits', 'matrix', '🎨', 'Confetti', [
    ['mateo', 'Me in five colours', 'Oil pastels.', { picture: '🎨' }],
    ['priya', 'Me as a fox', 'Watercolour.', { picture: '🦊' }],
  ]),
  createBoardSeed('Poems about rain', 'stream', '☔', 'Morning lake', [
    ['jonas', 'Puddle', 'The sky fell down and stayed to play.', { likes: ['ada', 'chloe'] }],
  ]),
  createBoardSeed('Maths puzzles', 'grid', '🧩', 'Stripes', [
    ['ada', 'Farmyard', 'Ten heads and twenty-eight legs. How many chickens?'],
    ['chloe', 'Six!', 'Six chickens and four cows.'],
  ]),
  createBoardSeed('Kindness calendar', 'matrix', '💛', 'Balloons', [
    ['priya', 'Monday', 'Say thank you to the bus driver.'],
    ['mateo', 'Tuesday', 'Sit next to somebody new.'],
  ]),
  createBoardSeed('Weather station', 'table', '🌦️', 'Sky', [
    ['jonas', 'Monday', '11 degrees, wind from the west, 4 mm of rain.'],
    ['chloe', 'Tuesday', '14 degrees and no rain at last.'],
  ]),
  {
    title: 'Sports day teams',
    viz: 'shelf',
    icon: '🏅',
    wallpaper: 'Orchard',
    sections: ['Red', 'Blue'],
    posts: [
      ['ada', 'Captain: Chloé', 'Relay, long jump, tug of war.', { section: 'Red' }],
      ['ada', 'Captain: Jonas', 'Relay, sack race, tug of war.', { section: 'Blue' }],
    ],
  },
  createBoardSeed('Ancient Egypt', 'grid', '🐫', 'Desert', [
    ['mateo', 'Papyrus', 'Paper made of reeds. We tried it with leeks.', { picture: '🐫' }],
    ['priya', 'Cats', 'They had golden earrings.'],
  ]),
  createBoardSeed('French: in the kitchen', 'grid', '🥐', 'Rose', [
    ['chloe', 'la cuillère', 'The spoon. My mum says I say it right.', { picture: '🥄' }],
    ['jonas', 'le couteau', 'The knife.'],
  ]),
  {
    title: 'Book club: The Wild Robot',
    viz: 'shelf',
    icon: '🤖',
    wallpaper: 'Pine forest',
    sections: ['Chapters 1 to 20', 'Chapters 21 to 40'],
    posts: [
      ['priya', 'Can a robot be lonely?', 'I think Roz is.', { section: 'Chapters 1 to 20' }],
      ['mateo', 'The otters', 'The best chapter so far.', { section: 'Chapters 1 to 20' }],
    ],
  },
  createBoardSeed('Electric circuits', 'free', '🔋', 'Dusk', [
    ['jonas', 'It works!', 'The lamp is brighter with two batteries.', { picture: '💡' }],
  ]),
  createBoardSeed('Lost and found', 'grid', '🧤', 'Dots', [
    ['ada', 'One red mitten', 'Left hand. Very lonely.', { picture: '🧤' }],
    ['chloe', 'Blue bottle', 'It has a sticker of a whale.'],
  ]),
  createBoardSeed('Recycling project', 'matrix', '♻️', 'Meadow', [
    ['mateo', 'Week 1', 'We threw away 212 things that could be used again.'],
    ['ada', 'Letter to the canteen', 'Draft is ready. Who signs?'],
  ]),
  {
    title: 'Our town in 1900',
    viz: 'map',
    icon: '🏘️',
    wallpaper: 'Paper cut',
    posts: [
      [
        'ann_okafor',
        'The old mill',
        'Today it is the library.',
        { place: ['Mill Lane', 51.75, -1.26], picture: '🏚️' },
      ],
    ],
    collaborators: { ann_okafor: 'write' },
  },
  createBoardSeed('Times table champions', 'table', '✖️', 'Sunflower', [
    ['ada', 'Sevens', 'Priya: 41 seconds. A new record!'],
  ]),
  createBoardSeed('Computing: first loops', 'stream', '💻', 'Plum', [
    [
      'jonas',
      'My turtle draws a star',
      'Repeat 5 times: forward 100, right 144.',
      { picture: '🐢' },
    ],
  ]),
  createBoardSeed('Thank-you wall for Mr Boyd', 'grid', '💐', 'Peach', [
    ['chloe', 'Thank you', 'for always finding the football.'],
    ['mateo', 'Happy retirement!', 'Please visit us.', { picture: '🎈' }],
  ]),
  createBoardSeed('Dinosaurs we invented', 'grid', '🦕', 'Orchard', [
    [
      'priya',
      'Sockosaurus',
      'Eats one sock of every pair.',
      { picture: '🦖', likes: ['ada', 'jonas', 'chloe', 'mateo'] },
    ],
  ]),
  {
    title: 'Seating plan',
    viz: 'free',
    icon: '🪑',
    wallpaper: 'Chalk',
    privacy: 'private',
    posts: [['ada', 'Window row', 'Priya, Jonas, Chloé']],
  },
  createBoardSeed('Healthy lunch boxes', 'matrix', '🥕', 'Mint', [
    ['jonas', 'Wraps', 'Cheese, carrot and a little too much mustard.', { picture: '🥕' }],
  ]),
  createBoardSeed('Sounds around us', 'stream', '👂', 'Waves', [
    ['chloe', 'In the corridor', 'Forty-six shoes and one trolley.'],
  ]),
  createBoardSeed('Geometry hunt', 'matrix', '📐', 'Squared paper', [
    ['mateo', 'Hexagons', 'Found them in the climbing net.', { picture: '🐝' }],
  ]),
  createBoardSeed('Story starters', 'grid', '🪄', 'Night sky', [
    ['ada', 'Begin with this', 'The letter was addressed to somebody who had never lived here.'],
  ]),
  createBoardSeed('Music: instruments', 'grid', '🎺', 'Balloons', [
    [
      'priya',
      'The tabla',
      'My cousin plays it. There are two drums, one for each hand.',
      { picture: '🥁' },
    ],
  ]),
  {
    title: 'Substitute teacher notes',
    viz: 'stream',
    icon: '🗒️',
    wallpaper: 'Dots',
    privacy: 'private',
    posts: [
      ['ada', 'Read this first', 'The key is with the office. The hamster is called Professor.'],
    ],
  },
  createBoardSeed('End of term party', 'table', '🎉', 'Confetti', [
    ['mateo', 'Drinks', 'Two bottles of juice.'],
    ['chloe', 'Games', 'Musical chairs. I bring the music.'],
  ]),
  createBoardSeed('Seasons in the school garden', 'timeline', '🍂', 'Garden', [
    ['jonas', 'October', 'We planted 60 tulips.', { picture: '🍁' }],
    ['jonas', 'April', '54 came up!', { picture: '🌷' }],
  ]),
  createBoardSeed('Welcome to Year 5', 'stream', '👋', 'Sunrise', [
    [
      'ada',
      'Hello!',
      'I am Ms Lindqvist. I like maps, volcanoes and strong tea. And you?',
      { picture: '👋' },
    ],
  ]),
  {
    title: 'Autumn assembly',
    viz: 'shelf',
    icon: '🍁',
    wallpaper: 'Paper cut',
    archived: true,
    sections: ['Songs', 'Speeches'],
    posts: [['ada', 'Opening song', 'Verse two is for Year 5 alone.', { section: 'Songs' }]],
  },
];
