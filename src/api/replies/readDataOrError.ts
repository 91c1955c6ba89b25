import type { RestResponse } from '@/core/rest/createRestRequestData';

export type ResponseError = { status: string; title: string; detail: string };

/**
 * Returns a parser for a reply's `data`. If the reply contains errors, the parser returns the first error instead.
 * Callers recognise an error by its `status`.
 */
export const readDataOrError =
  <Data, Reply>(read: (data: Data) => Reply) =>
  async (response: RestResponse): Promise<Reply | ResponseError> => {
    const { data, errors } = await response.json();
    return errors ? errors[0] : read(data);
  };

/** The format of each record in a reply's `data`. */
export type JsonApiResource<Attributes> = { attributes: Attributes };

export const attributesOf = <Attributes>({ attributes }: JsonApiResource<Attributes>) => attributes;

export const attributesOfEach = <Attributes>(entries: JsonApiResource<Attributes>[]) =>
  entries.map(attributesOf);
