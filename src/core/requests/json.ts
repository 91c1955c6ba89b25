import { exchange } from '../connection/exchange';
import { headers, url } from './identity';
import { parseResponse } from './parseResponse';

/** The older screens hear of an outcome here first, and then through the promise. */
export type Callback<Answer = any> = (answer: Answer | null, failure: unknown) => void;

export async function reportTo<Answer>(
  callback: Callback<Answer> | null | undefined,
  work: Promise<Answer>,
): Promise<Answer> {
  let answer: Answer;
  try {
    answer = await work;
  } catch (failure) {
    callback?.(null, failure);
    throw failure;
  }
  callback?.(answer, null);
  return answer;
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

const failureNotes: Partial<Record<Method, string>> = {
  PUT: '[Create] Put error:',
  DELETE: '[Request] delete error:',
};

async function request(method: Method, text: string, body?: unknown): Promise<any> {
  const address = url(text);
  try {
    const request = {
      method,
      headers: { ...headers(), ...(method !== 'GET' && { 'Content-Type': 'application/json' }) },
      body: body === undefined ? undefined : JSON.stringify(body),
    };
    return await exchange(address, request, parseResponse);
  } catch (failure) {
    const note = failureNotes[method];
    if (note) console.warn(note, failure);
    throw failure;
  }
}

export const get = <Answer = any>(text: string, callback?: Callback<Answer>): Promise<Answer> =>
  reportTo(callback, request('GET', text));

export const post = <Answer = any>(
  path: string,
  body?: unknown,
  callback?: Callback<Answer>,
): Promise<Answer> => reportTo(callback, request('POST', path, body));

export const put = <Answer = any>(
  path: string,
  body?: unknown,
  callback?: Callback<Answer>,
): Promise<Answer> => reportTo(callback, request('PUT', path, body));

export const del = <Answer = any>(
  path: string,
  callback?: Callback<Answer> | null,
  body?: unknown,
): Promise<Answer> => reportTo(callback, request('DELETE', path, body));

/** Deletes one thing of a row: a failure is handed back, so that the row goes on. */
export const delSync = (path: string): Promise<any> => del(path).catch((failure) => failure);
