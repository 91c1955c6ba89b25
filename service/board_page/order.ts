import { page, type PostOnPage, shownBoard } from './page';

function reactionTo({ id }: PostOnPage): number {
  const type = shownBoard().reaction_data?.type;
  const values = page.reactions
    .filter((one) => one.wish_id === id && one.reaction_type === type)
    .map(({ value }) => value);
  const sum = values.reduce((total, value) => total + value, 0);
  return type === 'star' || type === 'grade' ? sum / (values.length || 1) : sum;
}

const bySubject = (a: PostOnPage, b: PostOnPage) => a.subject.localeCompare(b.subject);
const byDate = (a: PostOnPage, b: PostOnPage) => a.created_at.localeCompare(b.created_at);
const byReactions = (a: PostOnPage, b: PostOnPage) => reactionTo(a) - reactionTo(b);
/** Looks random, and stays the same while the page is drawn again and again. */
const shuffled = ({ id }: PostOnPage) => (id * 7919) % 1009;

const comparators: Record<string, (a: PostOnPage, b: PostOnPage) => number> = {
  post_subject_asc: bySubject,
  post_subject_desc: (a, b) => bySubject(b, a),
  date_published_asc: byDate,
  date_published_desc: (a, b) => byDate(b, a),
  reactions_asc: byReactions,
  reactions_desc: (a, b) => byReactions(b, a),
  shuffle: (a, b) => shuffled(a) - shuffled(b),
};

/** The posts as the board's settings order them. By hand is how the service gives them. */
export function inOrder(posts: PostOnPage[]): PostOnPage[] {
  const compare = comparators[shownBoard().wish_arrangement?.sort_by ?? ''];
  return compare ? [...posts].sort(compare) : posts;
}
