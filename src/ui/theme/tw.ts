import { getClassResolver, type ClassResolver, type Direction } from './classResolver';

let appDirection: Direction = 'ltr';

/** Called by the outermost `TailwindContainer`. */
export function setAppDirection(direction: Direction) {
  appDirection = direction;
}

/** Resolves classes outside components. Variants for colour schemes or window sizes don't apply. */
export const tw: ClassResolver = (...classes) =>
  getClassResolver({ direction: appDirection })(...classes);
