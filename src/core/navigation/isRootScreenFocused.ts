import type { NavigationProp, ParamListBase } from '@react-navigation/native';

/**
 * Returns whether the root screen that contains a view is focused. Ignores nested screens, because a tab's button stays
 * visible while the tab's own screen is hidden.
 */
export function isRootScreenFocused(navigation?: NavigationProp<ParamListBase>): boolean {
  const parent = navigation?.getParent();
  return parent ? isRootScreenFocused(parent) : navigation?.isFocused() !== false;
}
