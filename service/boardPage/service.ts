import { getUsableFilters } from './filters';
import { updatePage, page } from './page';

// The gateway serves each host at "/_/HOST", so the host is the second part of this page's path.
const [, , host] = location.pathname.split('/');
export const getGatewayUrl = (path: string) => `/_/${host}${path}`;

export async function request(method: string, path: string, body?: object): Promise<any> {
  let reply: any;
  try {
    const response = await fetch(getGatewayUrl(path), {
      method,
      headers: { 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    reply = await response.json();
    if (response.ok) return reply;
  } catch {
    // The request failed, or the response isn't JSON. Throw the error below instead, because the browser's message
    // isn't written for users.
  }
  throw new Error(reply?.error ?? reply?.message ?? 'Something went wrong.');
}

export async function refreshBoard() {
  const board = await request('GET', `/api/1/walls/${page.wall.id}/page_state`);
  // Responses can arrive out of order, so ignore an outdated one.
  if (board.number < page.number) return;
  updatePage({ ...board, filters: getUsableFilters(board.posts) });
}
