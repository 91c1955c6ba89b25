import { classResolver, type ClassResolver, type Direction } from './classResolver';

let appDirection: Direction = 'ltr';

/** Called by the outermost `TailwindContainer`. */
export function setAppDirection(direction: Direction) {
  appDirection = direction;
}

/** Resolves classes outside any view: the scheme is already chosen, and no variant applies. */
export const tw: ClassResolver = (...classes) =>
  classResolver({ direction: appDirection })(...classes);
