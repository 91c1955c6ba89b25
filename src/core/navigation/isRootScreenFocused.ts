import type { NavigationProp, ParamListBase } from '@react-navigation/native';

/**
 * Returns whether the outermost screen around a component is focused. Screens inside it don't count, because a tab bar
 * stays usable while any of its tabs is open.
 */
export function isRootScreenFocused(navigation?: NavigationProp<ParamListBase>): boolean {
  const parent = navigation?.getParent();
  return parent ? isRootScreenFocused(parent) : navigation?.isFocused() !== false;
}
