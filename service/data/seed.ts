import { staticHost } from '../configuration';
import type { BoardSeed, PostSeed } from './boardSeed';
import {
  type Board,
  type BoardSettings,
  type Comment,
  type Draft,
  emptyContent,
  createBoardSettings,
  type Post,
  type PostContent,
  type Reaction,
  type Section,
} from './boards';
import { classBoards } from './classBoards';
import { getEmojiCode, getIconUrl } from './emojis';
import { seedLibraries, seedMemberships } from './libraries';
import { seedOrganisations, seedUsers, type User } from './users';
import { developerBoard, galleryBoards, sharedBoards, portfolioBoards } from './sharedBoards';
import { backgroundOf, findWallpaper, slugOf } from './wallpapers';

const escaped = (text: string) =>
  text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');
const paragraph = (text: string) => text && `<p>${escaped(text)}</p>`;

function settingsOf(seed: BoardSeed, id: number, firstSection?: Section): BoardSettings {
  const settings = createBoardSettings(seed.viz);
  const background = backgroundOf(findWallpaper(seed.wallpaper));
  return {
    ...settings,
    name: slugOf(seed.title) || `corkel_${id}`,
    title: seed.title,
    description: seed.description ?? '',
    portrait: getIconUrl(seed.icon),
    background,
    color_scheme: background.luminance_name === 'dark' ? 'dark' : 'light',
    is_reactable: !!seed.reactions,
    reaction_data: seed.reactions
      ? { type: seed.reactions, max_value: seed.reactions === 'grade' ? 100 : null }
      : null,
    wish_arrangement: {
      ...settings.wish_arrangement,
      default_section_id: firstSection?.id ?? null,
      group_by: firstSection ? 'section' : 'none',
    },
  };
}

function contentOf([, subject, body, more = {}]: PostSeed, index: number): PostContent {
  const { picture, link, markup = '', color = null, place } = more;
  const pictureAddress = picture && `https://${staticHost}/pictures/${getEmojiCode(picture)}.jpg`;
  return {
    ...emptyContent,
    subject,
    body: paragraph(body) + markup,
    attachment: link ?? pictureAddress ?? null,
    color,
    ...(place && {
      location_name: place[0],
      location_point: { latitude: place[1], longitude: place[2] },
    }),
    // Arrange the posts in rows of four. Only boards in the "free" format use these positions.
    top: 80 + Math.floor(index / 4) * 320,
    left: 60 + (index % 4) * 280,
    width: 240,
  };
}

/** Returns the service's initial data: the users of a school, with their boards, posts and comments. */
export function seedTables(moreBoards: BoardSeed[] = [], moreUsers: User[] = []) {
  const users = [...seedUsers(), ...moreUsers];
  const libraries = seedLibraries();
  const boards: Board[] = [];
  const sections: Section[] = [];
  const posts: Post[] = [];
  const drafts: Draft[] = [];
  const boardFollows: { id: number; boardId: number; userId: number; follows: boolean }[] = [];
  const comments: Comment[] = [];
  const reactions: Reaction[] = [];

  const now = Date.now();
  const hoursAgo = (hours: number) => new Date(now - hours * 3_600_000).toISOString();
  const idOf = (username: string) => {
    const user = users.find((one) => one.username === username);
    if (!user) throw new Error(`There is no user with the username "${username}"`);
    return user.id;
  };

  function addBoard(seed: BoardSeed, place: number) {
    const id = seed.id ?? 101 + boards.length;
    const ownerId = idOf(seed.owner ?? 'ada');
    const createdAt = hoursAgo(400 + place * 30);
    const updatedAt = hoursAgo(2 + place * 9);
    const ownSections = (seed.sections ?? []).map((title, index) => ({
      id: 501 + sections.length + index,
      boardId: id,
      title,
      sortIndex: index + 1,
      createdAt,
      updatedAt: createdAt,
    }));
    sections.push(...ownSections);
    boards.push({
      id,
      ownerId,
      libraryId: libraries.find(({ slug }) => slug === seed.library)?.id ?? null,
      tenantId: users.find((user) => user.id === ownerId)!.tenantId,
      createdAt,
      updatedAt,
      archivedAt: seed.archived ? updatedAt : null,
      isInGallery: galleryBoards.includes(seed),
      settings: settingsOf(seed, id, ownSections[0]),
      access: {
        privacyType: seed.privacy ?? 'secret',
        password: seed.password ?? null,
        right: seed.right ?? 'write',
        collaborators: Object.entries(seed.collaborators ?? {}).map(([username, right]) => ({
          userId: idOf(username),
          right,
          status: 'approved',
        })),
      },
    });
    for (const username of seed.followers ?? []) {
      const followId = 6001 + boardFollows.length;
      boardFollows.push({ id: followId, boardId: id, userId: idOf(username), follows: true });
    }
    seed.drafts?.forEach((postSeed, index) =>
      drafts.push({
        id: 7001 + drafts.length,
        boardId: id,
        authorId: idOf(postSeed[0]),
        postId: null,
        createdAt: updatedAt,
        updatedAt,
        content: contentOf(postSeed, index),
      }),
    );
    seed.posts.forEach((postSeed, index) => {
      const [author, , , more = {}] = postSeed;
      const writtenAt = hoursAgo(3 + place * 9 + index * 0.4);
      const post: Post = {
        id: 1001 + posts.length,
        boardId: id,
        authorId: idOf(author),
        createdAt: writtenAt,
        updatedAt: writtenAt,
        content: {
          ...contentOf(postSeed, index),
          sort_index: (seed.posts.length - index) * 1000,
          wall_section_id: ownSections.find(({ title }) => title === more.section)?.id ?? null,
        },
      };
      posts.push(post);
      addResponses(post, more, seed.reactions);
    });
  }

  function addResponses(post: Post, more: NonNullable<PostSeed[3]>, reactionType = 'like') {
    const { id: postId, createdAt, updatedAt } = post;
    if (more.poll) {
      const [question, ...choices] = more.poll;
      post.poll = {
        question,
        choices: choices.map(([text, ...voters], index) => ({
          id: postId * 10 + index,
          text,
          voterIds: voters.map(idOf),
        })),
      };
    }
    for (const [author, text] of more.comments ?? []) {
      const id = 3001 + comments.length;
      const html = paragraph(text);
      comments.push({ id, postId, userId: idOf(author), html, createdAt, updatedAt });
    }
    for (const username of more.likes ?? []) {
      const id = 5001 + reactions.length;
      const userId = idOf(username);
      reactions.push({ id, postId, userId, type: reactionType, value: 1, updatedAt });
    }
  }
  for (const seeds of [classBoards, sharedBoards, galleryBoards, portfolioBoards, moreBoards])
    seeds.forEach(addBoard);
  addBoard(developerBoard, 0);

  const boardId = (title: string) => boards.find(({ settings }) => settings.title === title)!.id;
  const [ada, ann] = [idOf('ada'), idOf('ann_okafor')];
  const recent = ['Volcanoes', 'Homework, week 19', 'Roman roads', 'Reading log', 'School rules'];
  const folders = [
    { id: 31, userId: ada, name: 'autumn term' },
    { id: 32, userId: ada, name: 'Book club' },
    { id: 33, userId: ada, name: 'Élan workshop' },
  ];

  return {
    organisations: seedOrganisations(),
    users,
    libraries,
    memberships: seedMemberships(),
    boards,
    sections,
    posts,
    drafts,
    boardFollows,
    comments,
    reactions,
    folders,
    /** Bookmarks without a folder are the user's favourites. */
    bookmarks: (
      [
        ['Volcanoes', null],
        ['Roman roads', null],
        ['Welcome to Year 5', 31],
        ['Reading log', 32],
        ['Book club: The Wild Robot', 32],
      ] as [string, number | null][]
    ).map(([title, folderId]) => ({ userId: ada, boardId: boardId(title), folderId })),
    visits: [
      ...recent.map((title, index) => ({
        userId: ada,
        boardId: boardId(title),
        at: hoursAgo(1 + index * 5),
      })),
      { userId: ann, boardId: boardId('Roman roads'), at: hoursAgo(3) },
      { userId: idOf('rosa'), boardId: boardId('Build a paper bridge'), at: hoursAgo(4) },
    ],
    follows: [{ userId: ann, followedId: ada }],
  };
}
