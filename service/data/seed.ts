import { staticHost } from '../configuration';
import type { Board, BoardSettings, Comment, Post, Reaction, Section } from './boards';
import { emojiCode } from './emojis';
import { seedLibraries, seedMemberships } from './libraries';
import { seedOrganisations, seedPeople } from './people';
import type { BoardSeed } from './board_seed';
import { classBoards } from './class_boards';
import { galleryBoards, otherBoards } from './shared_boards';
import { backgroundOf, findWallpaper, slugOf } from './wallpapers';

export const iconAddress = (emoji: string) =>
  `https://${staticHost}/icons/png/${emojiCode(emoji)}.png`;
const pictureAddress = (emoji: string) => `https://${staticHost}/pictures/${emojiCode(emoji)}.jpg`;

const escaped = (text: string) =>
  text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');
const paragraph = (text: string) => text && `<p>${escaped(text)}</p>`;

export function newBoardSettings(viz: string): BoardSettings {
  return {
    name: '',
    title: 'My corkel',
    description: '',
    portrait: '',
    viz,
    background: backgroundOf(findWallpaper('Chalk')),
    domain_name: null,
    theme_id: 1,
    font_id: 1,
    color_scheme: 'light',
    public_tag_list: [],
    show_author: true,
    is_remakeable: true,
    is_commentable: true,
    is_reactable: false,
    reaction_data: null,
    new_wish_loc: 'top',
    filter_profanity: false,
    require_approval: false,
    content_moderation: 'none',
    cover_wish_id: null,
    is_title_bar_transparent: false,
    post_size: 'standard',
    notify: true,
    wish_arrangement: {
      default_section_id: null,
      group_by: 'none',
      sort_by: 'manual_new_posts_first',
      is_sectionable: true,
      version: 1,
    },
  };
}

/** The tables of the service at its start, filled from what the people of the school made. */
export function seedTables() {
  const organisations = seedOrganisations();
  const people = seedPeople();
  const libraries = seedLibraries();
  const boards: Board[] = [];
  const sections: Section[] = [];
  const posts: Post[] = [];
  const comments: Comment[] = [];
  const reactions: Reaction[] = [];

  const hour = 3_600_000;
  const now = Date.now();
  const hoursAgo = (hours: number) => new Date(now - hours * hour).toISOString();
  const personNamed = (username: string) => {
    const person = people.find((one) => one.username === username);
    if (!person) throw new Error(`Nobody is called "${username}"`);
    return person;
  };

  function addBoard(seed: BoardSeed, place: number) {
    const owner = personNamed(seed.owner ?? 'ada');
    const id = 101 + boards.length;
    const updatedAt = hoursAgo(2 + place * 9);
    const createdAt = hoursAgo(400 + place * 30);
    const wallpaper = backgroundOf(findWallpaper(seed.wallpaper));
    const firstSection = 501 + sections.length;
    for (const [index, title] of (seed.sections ?? []).entries()) {
      const section = { id: firstSection + index, boardId: id, title, sortIndex: index + 1 };
      sections.push({ ...section, createdAt, updatedAt: createdAt });
    }

    const settings = newBoardSettings(seed.viz);
    boards.push({
      id,
      ownerId: owner.id,
      libraryId: libraries.find(({ slug }) => slug === seed.library)?.id ?? null,
      tenantId: owner.tenantId,
      createdAt,
      updatedAt,
      archivedAt: seed.archived ? updatedAt : null,
      isInGallery: galleryBoards.includes(seed),
      settings: {
        ...settings,
        name: slugOf(seed.title) || `corkel_${id}`,
        title: seed.title,
        description: seed.description ?? '',
        portrait: iconAddress(seed.icon),
        background: wallpaper,
        color_scheme: wallpaper.luminance_name === 'dark' ? 'dark' : 'light',
        is_reactable: !!seed.reactions,
        reaction_data: seed.reactions
          ? { type: seed.reactions, max_value: seed.reactions === 'grade' ? 100 : null }
          : null,
        wish_arrangement: {
          ...settings.wish_arrangement,
          default_section_id: seed.sections ? firstSection : null,
          group_by: seed.sections ? 'section' : 'none',
        },
      },
      access: {
        privacyType: seed.privacy ?? 'secret',
        password: seed.password ?? null,
        right: seed.right ?? 'write',
        collaborators: Object.entries(seed.collaborators ?? {}).map(([username, right]) => ({
          userId: personNamed(username).id,
          right,
          status: 'approved',
        })),
      },
    });

    for (const [index, [author, subject, body, more = {}]] of seed.posts.entries()) {
      const postId = 1001 + posts.length;
      const writtenAt = hoursAgo(3 + place * 9 + index * 0.4);
      const [placeName, latitude, longitude] = more.place ?? [];
      posts.push({
        id: postId,
        boardId: id,
        authorId: personNamed(author).id,
        createdAt: writtenAt,
        updatedAt: writtenAt,
        content: {
          subject,
          body: paragraph(body),
          attachment: more.link ?? (more.picture ? pictureAddress(more.picture) : null),
          attachment_caption: null,
          color: more.color ?? null,
          published: true,
          wall_section_id: more.section
            ? firstSection + (seed.sections ?? []).indexOf(more.section)
            : null,
          sort_index: (seed.posts.length - index) * 1000,
          location_point:
            latitude !== undefined && longitude !== undefined ? { latitude, longitude } : {},
          location_name: placeName ?? null,
          top: 80 + Math.floor(index / 4) * 320,
          left: 60 + (index % 4) * 280,
          width: 240,
          scheduled_at: null,
        },
        poll: more.poll && {
          question: more.poll[0],
          choices: more.poll.slice(1).map(([text, ...voters], choice) => ({
            id: postId * 10 + choice,
            text: text!,
            voterIds: voters.map((voter) => personNamed(voter).id),
          })),
        },
      });
      for (const [writer, text] of more.comments ?? []) {
        comments.push({
          id: 3001 + comments.length,
          postId,
          userId: personNamed(writer).id,
          html: paragraph(text),
          createdAt: writtenAt,
          updatedAt: writtenAt,
        });
      }
      for (const username of more.likes ?? []) {
        reactions.push({
          id: 5001 + reactions.length,
          postId,
          userId: personNamed(username).id,
          type: seed.reactions ?? 'like',
          value: 1,
          updatedAt: writtenAt,
        });
      }
    }
  }
  for (const seeds of [classBoards, otherBoards, galleryBoards]) seeds.forEach(addBoard);

  const boardId = (title: string) => boards.find(({ settings }) => settings.title === title)!.id;
  const [ada, ann] = [personNamed('ada').id, personNamed('ann_okafor').id];
  const recent = ['Volcanoes', 'Homework, week 19', 'Roman roads', 'Reading log', 'School rules'];
  const folders = [
    { id: 31, userId: ada, name: 'autumn term' },
    { id: 32, userId: ada, name: 'Book club' },
    { id: 33, userId: ada, name: 'Élan workshop' },
  ];

  return {
    organisations,
    people,
    libraries,
    memberships: seedMemberships(),
    boards,
    sections,
    posts,
    comments,
    reactions,
    folders,
    /** Without a folder a board stands among the favourites. */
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
    ],
    follows: [{ userId: ann, followedId: ada }],
  };
}
