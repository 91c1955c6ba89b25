/*
 * Sends JSON requests to the service and hands back the parsed replies. The helpers for the four
 * methods pass their path through `request`, which resolves the address, adds the headers and has
 * `parseResponse` read the body. Their promise then goes through `withCallback`, so older callers
 * get a callback and others can await the result. A reply with an `error` in its body still
 * resolves, so callers have to look at the result.
 */
import { fetchAndRead } from '../connection/fetchAndRead';
import { headers, url } from './hostAndHeaders';
import { parseResponse } from './parseResponse';

/** A callback that older screens pass to requests. It runs before the promise settles. */
export type ResultCallback<Result = any> = (result: Result | null, failure: unknown) => void;

export async function withCallback<Result>(
  callback: ResultCallback<Result> | null | undefined,
  promise: Promise<Result>,
): Promise<Result> {
  let result: Result;
  try {
    result = await promise;
  } catch (failure) {
    callback?.(null, failure);
    throw failure;
  }
  // Runs outside the `try`, so an exception from the callback rejects the promise but doesn't call
  // the callback again with a failure.
  callback?.(result, null);
  return result;
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

const errorLogPrefixes: Partial<Record<Method, string>> = {
  PUT: '[Create] Put error:',
  DELETE: '[Request] delete error:',
};

async function request(method: Method, text: string, body?: unknown): Promise<any> {
  const address = url(text);
  try {
    // A body of `undefined` is left out, while null is sent as the text "null". The content type
    // is set for any method but GET, even without a body.
    const request = {
      method,
      headers: { ...headers(), ...(method !== 'GET' && { 'Content-Type': 'application/json' }) },
      body: body === undefined ? undefined : JSON.stringify(body),
    };
    return await fetchAndRead(address, request, parseResponse);
  } catch (failure) {
    const logPrefix = errorLogPrefixes[method];
    if (logPrefix) console.warn(logPrefix, failure);
    throw failure;
  }
}

export const get = <Result = any>(
  text: string,
  callback?: ResultCallback<Result>,
): Promise<Result> => withCallback(callback, request('GET', text));

export const post = <Result = any>(
  path: string,
  body?: unknown,
  callback?: ResultCallback<Result>,
): Promise<Result> => withCallback(callback, request('POST', path, body));

export const put = <Result = any>(
  path: string,
  body?: unknown,
  callback?: ResultCallback<Result>,
): Promise<Result> => withCallback(callback, request('PUT', path, body));

export const del = <Result = any>(
  path: string,
  callback?: ResultCallback<Result> | null,
  body?: unknown,
): Promise<Result> => withCallback(callback, request('DELETE', path, body));

/**
 * Like `del`, but after a failure, resolves with the error instead of rejecting. Callers that delete several items one
 * by one can then continue with the next item.
 */
export const delSync = (path: string): Promise<any> => del(path).catch((failure) => failure);
