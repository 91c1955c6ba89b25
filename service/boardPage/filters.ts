import { sendToApp } from './bridge';
import { sortPosts } from './sortPosts';
import { page, type PostOnPage } from './page';

type Option = { key: string | number; text: string; [more: string]: unknown };

/** Returns the names of the post colours for the app's filter. They must match the names in the app's colour picker. */
function getColorNames() {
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

const filterGetters: Record<string, (post: PostOnPage) => string | number> = {
  post_status: statusOf,
  post_color: ({ color }) => color ?? 'no-color',
  post_author: ({ author_id: id }) => id,
};

const plainText = (markup: string) =>
  new DOMParser().parseFromString(markup, 'text/html').body.textContent ?? '';

function matchesSearch({ subject, body, author_display_name: author }: PostOnPage) {
  const text = `${subject} ${plainText(body)} ${author}`.toLowerCase();
  return text.includes(page.searchTerm.toLowerCase());
}

/**
 * Whether a post matches the selected filters. If several filters of the same group are selected, one of them is
 * enough.
 */
const matchesFilters = (post: PostOnPage) =>
  Object.entries(filterGetters).every(([group, getKey]) => {
    const chosen = page.filters.filter((one) => one.startsWith(`${group}/`));
    return chosen.length === 0 || chosen.includes(`${group}/${getKey(post)}`);
  });

export const getMatchingPosts = () =>
  sortPosts(
    page.posts.filter((post) => (!page.searchTerm || matchesSearch(post)) && matchesFilters(post)),
  );

export const isSearching = () => page.searchTerm !== '' || page.filters.length > 0;

/**
 * Returns the selected filters that still match a post. The app doesn't list any others, so users couldn't deselect
 * them.
 */
export const getUsableFilters = (posts: PostOnPage[]) =>
  page.filters.filter((one) =>
    Object.entries(filterGetters).some(([group, getKey]) =>
      posts.some((post) => one === `${group}/${getKey(post)}`),
    ),
  );

/** Returns the filters of a group that match at least one post on the board. */
function getFilterOptions(group: string): Option[] {
  const options: Record<string, Option[]> = {
    post_status: [
      { key: 'unapproved', text: 'Waiting for approval', icon: 'checkbox_person_outline' },
      { key: 'scheduled', text: 'Scheduled', icon: 'clock_add' },
      { key: 'published', text: 'Published', icon: 'checkmark' },
    ],
    post_color: Object.entries(getColorNames()).map(([key, text]) => ({ key, text })),
    post_author: [...new Map(page.posts.map((post) => [post.author_id, post])).values()].map(
      ({ author_id: key, author_display_name: text, author_avatar_url: avatar }) => ({
        key,
        text,
        avatar,
        isCurrentUser: key === page.userId,
      }),
    ),
  };
  const present = new Set(page.posts.map(filterGetters[group]!));
  return options[group]!.filter(({ key }) => present.has(key));
}

let lastSent = '';

export function sendFiltersIfChanged() {
  const text = JSON.stringify(getFilterState());
  if (text !== lastSent) sendFilters();
}

export function sendFilters() {
  const { filters, postCount } = getFilterState();
  lastSent = JSON.stringify({ filters, postCount });
  sendToApp('post_filter_state', { payload: { filters } });
  sendToApp('post_filter_results', { payload: { postCount } });
}

function getFilterState() {
  const titles = { post_status: 'Status', post_color: 'Color', post_author: 'Author' };
  const filters = Object.entries(titles).map(([group, text]) => ({
    group,
    text,
    data: getFilterOptions(group).map((option) => ({
      ...option,
      isSelected: page.filters.includes(`${group}/${option.key}`),
    })),
  }));
  return { filters, postCount: getMatchingPosts().length };
}
