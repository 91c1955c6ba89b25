import type { NavigationProp, ParamListBase } from '@react-navigation/native';

/**
 * Returns whether the outermost screen around a component is focused. Ignores the screens inside it, because a tab bar
 * must work no matter which of its tabs is open.
 */
export function isRootScreenFocused(navigation?: NavigationProp<ParamListBase>): boolean {
  const parent = navigation?.getParent();
  return parent ? isRootScreenFocused(parent) : navigation?.isFocused() !== false;
}
