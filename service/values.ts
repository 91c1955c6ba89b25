import { invalid } from './access';
import type { ServiceRequest } from './router';

/** A whole number among the parameters of a request, when it is there. */
export function numberIn({ query }: ServiceRequest, name: string): number | undefined {
  const text = query.get(name);
  if (text === null) return undefined;
  if (!/^\d+$/.test(text)) throw invalid(`"${name}" must be a whole number.`);
  return Number(text);
}

/** One of the texts that a parameter can be, when it is there. */
export function choiceIn<Choice extends string>(
  { query }: ServiceRequest,
  name: string,
  choices: readonly Choice[],
): Choice | undefined {
  const text = query.get(name);
  if (text === null) return undefined;
  const choice = choices.find((one) => one === text);
  if (!choice) throw invalid(`"${name}" cannot be "${text}".`);
  return choice;
}

/** A member of the body, checked as strictly as the real service does. */
export function memberIn<Type extends 'string' | 'number'>(
  { body }: ServiceRequest,
  name: string,
  type: Type,
): { string: string; number: number }[Type] {
  const value = body?.[name];
  if (typeof value !== type) throw invalid(`"${name}" must be a ${type}.`);
  return value;
}
