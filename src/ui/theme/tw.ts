import { getClassResolver, type ClassResolver, type TextDirection } from './classResolver';

let appDirection: TextDirection = 'ltr';

/** Called by the outermost `TailwindContainer`. */
export function setAppDirection(direction: TextDirection) {
  appDirection = direction;
}

/** Resolves classes outside components. Variants such as `dark:` and `lg:` have no effect here. */
export const tw: ClassResolver = (...classes) =>
  getClassResolver({ direction: appDirection })(...classes);
