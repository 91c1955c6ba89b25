/*
 * Asks the service about a URL, the current tenant, search results and boards. The tenant lookup
 * and the search go through `get`, while `whois` and `fetchBoard` call `fetchAndRead` with an
 * address and headers of their own. The board functions build on one another: `findCorkel` calls
 * `getCorkel`, which adds the callback to `fetchBoard`.
 */
import { __ } from '@/i18n/runtime';
import { fetchAndRead } from '../connection/fetchAndRead';
import { hostUrl } from '../connection/hostUrl';
import { Refusal } from '../refusal';
import { Settings } from '../Settings';
import type { BoardRecord } from '../store/appSlice';
import { getAppSlice, getRootHost, getTenantHost, headers, host } from './hostAndHeaders';
import { get, withCallback, type ResultCallback } from './json';
import { parseResponse } from './parseResponse';

export async function whois(url: string): Promise<{ response: any }> {
  try {
    const request = {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ client_id: Settings.APP_ID, url }),
    };
    return {
      response: await fetchAndRead(`${Settings.FULL_HOST}/api/whois`, request, parseResponse),
    };
  } catch (error) {
    // Wraps the failure, so callers find the cause under `error`, just as they find a result under
    // `response`.
    throw { error };
  }
}

export async function fetchTenantData(): Promise<any> {
  const query = new URLSearchParams({ subdomain: getTenantHost(), client_id: Settings.APP_ID });
  // The root host answers with a list. Its first entry is the tenant, and an empty list gives
  // null.
  const [tenant = null] = await get<unknown[]>(`${hostUrl(getRootHost())}/api/tenants?${query}`);
  return tenant;
}

export async function search(query: string, callback?: ResultCallback): Promise<any> {
  const userId = getAppSlice().user?.id;
  // The ID becomes part of `access_tags`, so without a user the search stops before a request is
  // sent.
  if (!userId) throw new Error('User unauthenticated');
  const q = encodeURIComponent(query);
  return get(`${host()}/search/corkels.json?q=${q}&access_tags=user_${userId}`, callback);
}

/** Fetches a board by the URL of its page, which can be on any host. */
export const getCorkel = (
  url: string | null | undefined,
  callback?: ResultCallback<BoardRecord>,
): Promise<BoardRecord> => withCallback(callback, fetchBoard(url));

async function fetchBoard(url: string | null | undefined): Promise<BoardRecord> {
  if (!url) throw __('No URL detected.');
  if (url.includes('about:blank')) throw __('Invalid url.');
  // Inside this function, these names hide the imported `host` and the function `search`.
  const { host, pathname, search } = new URL(url);
  // The last two path segments identify the board: `/ms_maple/plans?x=1` becomes
  // `/walls/address:ms_maple/plans?x=1` on the same host.
  const address = `${hostUrl(host)}/walls/address:${pathname.split('/').slice(-2).join('/')}${search}`;
  try {
    const board = await fetchAndRead(address, { headers: headers() }, parseResponse);
    // `parseResponse` returns error bodies like any other, so a refusal has to be turned into a
    // rejection here.
    if (board.error) throw new Refusal(board.error);
    return board;
  } catch (failure) {
    console.warn('[Request] Getting corkel error:', failure);
    throw failure;
  }
}

/** Like `getCorkel`, but rejects with a message for the user. */
export async function findCorkel(url: string | null | undefined): Promise<BoardRecord> {
  try {
    return await getCorkel(url);
  } catch (failure) {
    console.warn('[Request] Find corkel error:', failure);
    throw __('Something went wrong. Please try again.');
  }
}
