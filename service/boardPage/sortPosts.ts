import { page, type PostOnPage, getPreviewedBoard } from './page';

function getReactionScore({ id }: PostOnPage): number {
  const type = getPreviewedBoard().reaction_data?.type;
  const values = page.reactions
    .filter((one) => one.wish_id === id && one.reaction_type === type)
    .map(({ value }) => value);
  const sum = values.reduce((total, value) => total + value, 0);
  return type === 'star' || type === 'grade' ? sum / (values.length || 1) : sum;
}

const bySubject = (a: PostOnPage, b: PostOnPage) => a.subject.localeCompare(b.subject);
const byDate = (a: PostOnPage, b: PostOnPage) => a.created_at.localeCompare(b.created_at);
const byReactions = (a: PostOnPage, b: PostOnPage) => getReactionScore(a) - getReactionScore(b);
/** Returns a sort key that looks random but stays the same each time the page renders. */
const getShuffleKey = ({ id }: PostOnPage) => (id * 7919) % 1009;

const comparators: Record<string, (a: PostOnPage, b: PostOnPage) => number> = {
  post_subject_asc: bySubject,
  post_subject_desc: (a, b) => bySubject(b, a),
  date_published_asc: byDate,
  date_published_desc: (a, b) => byDate(b, a),
  reactions_asc: byReactions,
  reactions_desc: (a, b) => byReactions(b, a),
  shuffle: (a, b) => getShuffleKey(a) - getShuffleKey(b),
};

/** Sorts the posts by the board's settings. Posts that users arrange manually stay in the service's order. */
export function sortPosts(posts: PostOnPage[]): PostOnPage[] {
  const compare = comparators[getPreviewedBoard().wish_arrangement?.sort_by ?? ''];
  return compare ? [...posts].sort(compare) : posts;
}
