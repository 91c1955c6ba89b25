import { type ReactElement, useLayoutEffect, useState } from 'react';
import { useRootNavigation } from '@/core/navigation/service';
import { NavigationHeader } from './AccountHeader';

/** Replaces the screen's header. Without a title, the header is hidden until `showHeader` is called. */
export function useNavigationHeader(title = '') {
  const navigation = useRootNavigation();
  const [headerShown, setHeaderShown] = useState(title !== '');
  const [header, setHeader] = useState<ReactElement>(() => <NavigationHeader title={title} />);

  useLayoutEffect(() => {
    navigation.setOptions({ header: () => header, headerShown });
  }, [navigation, header, headerShown]);

  return {
    setHeader,
    hideHeader: () => setHeaderShown(false),
    showHeader: () => setHeaderShown(true),
  };
}
