/*
 * Reads single values from a request's query or body and throws the error from `invalid` for those
 * it can't accept. The two query readers return undefined for a missing parameter, so that callers
 * can choose a default, while the body reader refuses a missing field like one of the wrong type.
 */
import { invalid } from './access';
import type { ServiceRequest } from './router';

export function getNumberParam({ query }: ServiceRequest, name: string): number | undefined {
  const text = query.get(name);
  if (text === null) return undefined;
  // Only digits pass, so "-1" and "1.5" are refused, while "007" becomes 7.
  if (!/^\d+$/.test(text)) throw invalid(`"${name}" must be a whole number.`);
  return Number(text);
}

export function getChoiceParam<Choice extends string>(
  { query }: ServiceRequest,
  name: string,
  choices: readonly Choice[],
): Choice | undefined {
  const text = query.get(name);
  if (text === null) return undefined;
  // Returns the element of `choices` rather than the text, which gives the result the type
  // `Choice` without a cast.
  const choice = choices.find((one) => one === text);
  if (!choice) throw invalid(`"${name}" cannot be "${text}".`);
  return choice;
}

/** Returns a field from the request's body. Refuses a value of the wrong type, as the real service does. */
export function getBodyField<Type extends 'string' | 'number'>(
  { body }: ServiceRequest,
  name: string,
  type: Type,
): { string: string; number: number }[Type] {
  const value = body?.[name];
  if (typeof value !== type) throw invalid(`"${name}" must be a ${type}.`);
  return value;
}
