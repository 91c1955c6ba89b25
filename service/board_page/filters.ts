import { tell } from './bridge';
import { inOrder } from './order';
import { page, type PostOnPage } from './page';

type Option = { key: string | number; text: string; [more: string]: unknown };

/** As the app calls them where posts get their colours. */
function colorNames() {
  const isDark = page.wall.color_scheme === 'dark';
  return {
    red: 'Red',
    orange: isDark ? 'Orange' : 'Yellow',
    green: 'Green',
    blue: 'Blue',
    purple: 'Purple',
    'no-color': isDark ? 'Black' : 'White',
  };
}

const statusOf = (post: PostOnPage) =>
  !post.is_waiting ? 'published' : post.published ? 'scheduled' : 'unapproved';

const valueOf: Record<string, (post: PostOnPage) => string | number> = {
  post_status: statusOf,
  post_color: ({ color }) => color ?? 'no-color',
  post_author: ({ author_id: id }) => id,
};

const plainText = (markup: string) =>
  new DOMParser().parseFromString(markup, 'text/html').body.textContent ?? '';

function fitsSearch({ subject, body, author_display_name: author }: PostOnPage) {
  const text = `${subject} ${plainText(body)} ${author}`.toLowerCase();
  return text.includes(page.searchTerm.toLowerCase());
}

/** Within a group one of the chosen options is enough; between groups all must fit. */
const fitsFilters = (post: PostOnPage) =>
  Object.entries(valueOf).every(([group, read]) => {
    const chosen = page.filters.filter((one) => one.startsWith(`${group}/`));
    return chosen.length === 0 || chosen.includes(`${group}/${read(post)}`);
  });

export const foundPosts = () =>
  inOrder(page.posts.filter((post) => (!page.searchTerm || fitsSearch(post)) && fitsFilters(post)));

export const isSearching = () => page.searchTerm !== '' || page.filters.length > 0;

/** A chosen option whose posts have gone would hide every other post, and could not be taken back. */
export const possibleFilters = (posts: PostOnPage[]) =>
  page.filters.filter((one) =>
    Object.entries(valueOf).some(([group, read]) =>
      posts.some((post) => one === `${group}/${read(post)}`),
    ),
  );

/** Only what occurs on the board can be chosen. */
function optionsOf(group: string): Option[] {
  const options: Record<string, Option[]> = {
    post_status: [
      { key: 'unapproved', text: 'Waiting for approval', icon: 'checkbox_person_outline' },
      { key: 'scheduled', text: 'Scheduled', icon: 'clock_add' },
      { key: 'published', text: 'Published', icon: 'checkmark' },
    ],
    post_color: Object.entries(colorNames()).map(([key, text]) => ({ key, text })),
    post_author: [...new Map(page.posts.map((post) => [post.author_id, post])).values()].map(
      ({ author_id: key, author_display_name: text, author_avatar_url: avatar }) => ({
        key,
        text,
        avatar,
        isCurrentUser: key === page.userId,
      }),
    ),
  };
  const present = new Set(page.posts.map(valueOf[group]!));
  return options[group]!.filter(({ key }) => present.has(key));
}

let lastTold = '';

/** Tells the app what can be chosen and how many posts there are to see, whenever that has changed. */
export function tellNewFilters() {
  const text = JSON.stringify(filterState());
  if (text !== lastTold) tellFilters();
}

export function tellFilters() {
  const { filters, postCount } = filterState();
  lastTold = JSON.stringify({ filters, postCount });
  tell('post_filter_state', { payload: { filters } });
  tell('post_filter_results', { payload: { postCount } });
}

function filterState() {
  const titles = { post_status: 'Status', post_color: 'Color', post_author: 'Author' };
  const filters = Object.entries(titles).map(([group, text]) => ({
    group,
    text,
    data: optionsOf(group).map((option) => ({
      ...option,
      isSelected: page.filters.includes(`${group}/${option.key}`),
    })),
  }));
  return { filters, postCount: foundPosts().length };
}
