import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { useHardwareBack } from '@/platform/useHardwareBack';

/** Handles the back button for a component in a screen, unless another screen covers that screen. */
export function useScreenBack(onBack: () => void) {
  const navigation = useContext(NavigationContext);
  useHardwareBack(() => {
    if (navigation && !navigation.isFocused()) return false;
    onBack();
    return true;
  });
}
