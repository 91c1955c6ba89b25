import type { RestResponse } from '@/core/rest/createRestRequestData';

/** One reason for a refusal. */
export type ResponseError = { status: string; title: string; detail: string };

/**
 * Makes a reader that hands on the `data` of a reply, or in its place the first of the reply's
 * errors. Callers tell them apart by `status`.
 */
export const readUnlessRefused =
  <Data, Reply>(read: (data: Data) => Reply) =>
  async (response: RestResponse): Promise<Reply | ResponseError> => {
    const { data, errors } = await response.json();
    return errors ? errors[0] : read(data);
  };

/** One entry of a `data` member. */
export type Entry<Attributes> = { attributes: Attributes };

export const attributesOf = <Attributes>({ attributes }: Entry<Attributes>) => attributes;

export const attributesOfEach = <Attributes>(entries: Entry<Attributes>[]) =>
  entries.map(attributesOf);
