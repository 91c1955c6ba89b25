import type { NavigationProp, ParamListBase } from '@react-navigation/native';

/**
 * Returns whether a view's root screen is focused. Nested screens don't count, because a tab's button stays visible
 * even while another tab is open.
 */
export function isRootScreenFocused(navigation?: NavigationProp<ParamListBase>): boolean {
  const parent = navigation?.getParent();
  return parent ? isRootScreenFocused(parent) : navigation?.isFocused() !== false;
}
