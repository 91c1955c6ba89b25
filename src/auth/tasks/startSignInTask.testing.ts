import { takeEvery } from 'redux-saga/effects';
import * as connection from '@/core/connection/ApiClientContainer';
import { ApiClient } from '@/core/rest/ApiClient';
import { SET_TOKEN_AND_USER, type setTokenAndUser } from '@/core/store/appActions';
import { createTestStore } from '@/core/store/createTestStore.testing';
import type { AppStore } from '@/core/store/state';
import { bindStore } from '@/core/store/store';

type SentRequest = { method: string; url: string; headers: Headers; body: any };

/**
 * Runs a sign-in saga with a fake service. `responses` contains the reply for each path: an object for JSON, a string
 * for a body that isn't JSON, or a `Response`. Requests to other paths fail, as if the device were offline.
 * `acceptedTokens` contains the tokens that the saga has signed in with.
 */
export function startSignInTask(task: () => Generator, responses: Record<string, unknown>) {
  const sentRequests: SentRequest[] = [];
  globalThis.fetch = jest.fn(async (address, { method = 'GET', headers, body } = {}) => {
    const { host, pathname, search } = new URL(String(address));
    sentRequests.push({
      method,
      url: host + pathname + search,
      headers: new Headers(headers),
      body: typeof body === 'string' ? JSON.parse(body) : body,
    });
    if (!(pathname in responses)) throw new TypeError('Network request failed');
    const response = responses[pathname];
    if (response instanceof Response) return response;
    return new Response(typeof response === 'string' ? response : JSON.stringify(response));
  });
  jest.spyOn(connection, 'getApiClient').mockReturnValue(new ApiClient('corkel.test'));

  const acceptedTokens: string[] = [];
  const store = createTestStore(function* () {
    yield takeEvery(SET_TOKEN_AND_USER, ({ payload }: ReturnType<typeof setTokenAndUser>) => {
      acceptedTokens.push(payload.token);
    });
    yield* task();
  });
  bindStore(store as unknown as AppStore);
  return { ...store, sentRequests, acceptedTokens };
}

/** Lets the saga run until it is waiting only for timers. */
export async function waitForSaga() {
  for (let turn = 0; turn < 100; turn += 1) await Promise.resolve();
}
