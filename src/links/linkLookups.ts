import { parse } from 'url';
import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { hostUrl } from '@/core/connection/hostUrl';
import { isServiceHost } from '@/core/connection/isServiceHost';
import { throwIfUnavailable } from '@/core/failureText';
import { Settings } from '@/core/Settings';
import { Result, type LinkEvaluation } from './linkEvaluation';

// Never send a token with these requests, because the host in a link can belong to anyone.

export function parseProfileOrCorkelOrWishUri(text: string): Promise<LinkEvaluation> {
  const { path } = parse(text);
  if (path?.split('/').length === 2) return parseProfileUri(text);
  const post = parsePostUrl(text);
  return post ? parseWishUri(text, post) : parseCorkelUri(text);
}

async function parseProfileUri(text: string): Promise<LinkEvaluation> {
  const { host, pathname } = parse(text);
  const username = pathname?.split('/')[1] ?? '';
  const address = `${hostUrl(host ?? '')}/api/0.9/users/public_profile.json?username=${username}`;
  const headers = isServiceHost(host ?? '') ? { 'App-Id': Settings.APP_ID } : undefined;
  try {
    const status = await fetchAndRead(address, { headers }, (reply) => {
      throwIfUnavailable(reply);
      return reply.status;
    });
    if (status === 200) return { result: Result.PROFILE, extra: { username, uri: text } };
    return { result: Result.UNKNOWN, extra: { error: 'Error while fetching profile data' } };
  } catch (failure) {
    return createFailedEvaluation(host, 'Error while checking if url is a profile', failure);
  }
}

/**
 * If the service itself didn't respond, adds `failure` so that the user sees an error. If another site didn't respond,
 * the link opens in the browser instead.
 */
const createFailedEvaluation = (
  host: string | null,
  error: string,
  failure: unknown,
): LinkEvaluation => ({
  result: Result.UNKNOWN,
  extra: { error, ...(isServiceHost(host ?? '') && { failure }) },
});

type LinkedPost = { board: string; id: number };

/** Returns the path of the board and the post's ID from a post's URL, such as "/ada/volcanoes/wish/123". */
function parsePostUrl(text: string): LinkedPost | undefined {
  const [, board, id] =
    /^(\/[^/]+\/[^/]+)\/(?:.+\/)?wish\/(?:.+\/)?(\d+)[^/]*$/.exec(parse(text).pathname ?? '') ?? [];
  return board ? { board, id: Number(id) } : undefined;
}

async function parseWishUri(text: string, post: LinkedPost): Promise<LinkEvaluation> {
  const { result, extra } = await parseCorkelUri(new URL(text).origin + post.board);
  if (result === Result.CORKEL)
    return { result: Result.WISH, extra: { ...extra, wishId: post.id, uri: text } };
  // The lookup is anonymous, so a signed-in user may still have access to the board. Keep the post's ID so that the
  // post can still open.
  return { result, extra: { ...extra, wishId: post.id } };
}

export async function parseCorkelUri(uri: string): Promise<LinkEvaluation> {
  const { host, path } = parse(uri);
  if (!host || !path) {
    return { result: Result.UNKNOWN, extra: { uri, error: 'Invalid corkel URI' } };
  }
  const lookup = `${hostUrl(host)}/walls/address:${path.replace(/^\//, '')}`;
  try {
    return await fetchAndRead(lookup, {}, async (reply) => {
      throwIfUnavailable(reply);
      if (reply.status === 404) {
        const error = { message: 'Not a corkel or known url' };
        return { result: Result.UNKNOWN, extra: { uri, error } };
      }
      const body = await reply.json();
      if (reply.status === 200) return { result: Result.CORKEL, extra: { uri, corkel: body } };
      const result = reply.status === 401 ? Result.INACCESSIBLE_CORKEL : Result.UNKNOWN;
      return { result, extra: { uri, error: body } };
    });
  } catch (failure) {
    return createFailedEvaluation(host, 'Error while checking if url is a corkel', failure);
  }
}
