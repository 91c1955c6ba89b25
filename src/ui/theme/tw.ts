import { getClassResolver, type ClassResolver, type TextDirection } from './classResolver';

let appDirection: TextDirection = 'ltr';

/** Sets the text direction for `tw`. Only the outermost `TailwindContainer` may call this. */
export function setTwDirection(direction: TextDirection) {
  appDirection = direction;
}

/** Resolves classes outside components. Variants such as `dark:` and `lg:` have no effect here. */
export const tw: ClassResolver = (...classes) =>
  getClassResolver({ direction: appDirection })(...classes);
