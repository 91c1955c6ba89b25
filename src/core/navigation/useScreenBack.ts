import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { useHardwareBack } from '@/platform/useHardwareBack';

/** Answers the back button for what lies in a screen, as long as no other screen covers it. */
export function useScreenBack(onBack: () => void) {
  const navigation = useContext(NavigationContext);
  useHardwareBack(() => {
    if (navigation && !navigation.isFocused()) return false;
    onBack();
    return true;
  });
}
