import { possibleFilters } from './filters';
import { change, page } from './page';

// The page stands below "/_/HOST/", and so does everything else on that host.
const [, , host] = location.pathname.split('/');
export const addressOf = (path: string) => `/_/${host}${path}`;

export async function ask(method: string, path: string, body?: object): Promise<any> {
  let reply: any;
  try {
    const response = await fetch(addressOf(path), {
      method,
      headers: { 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    reply = await response.json();
    if (response.ok) return reply;
  } catch {
    // The browser's own words for a lost answer are not for people to read.
  }
  throw new Error(reply?.error ?? reply?.message ?? 'Something went wrong.');
}

/** Takes the board over as it is now. */
export async function refresh() {
  const board = await ask('GET', `/api/1/walls/${page.wall.id}/page_state`);
  // Answers can overtake each other.
  if (board.number < page.number) return;
  change({ ...board, filters: possibleFilters(board.posts) });
}
