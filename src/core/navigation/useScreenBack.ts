import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { useHardwareBack } from '@/platform/useHardwareBack';

/** Handles the back button for a component, but not while another screen covers the component's own screen. */
export function useScreenBack(onBack: () => void) {
  const navigation = useContext(NavigationContext);
  useHardwareBack(() => {
    if (navigation && !navigation.isFocused()) return false;
    onBack();
    return true;
  });
}
