import { type ReactElement, useLayoutEffect, useState } from 'react';
import { useRootNavigation } from '@/core/navigation/service';
import { NavigationHeader } from './NavigationHeader';

/** Sets a custom header for the screen, even if its route has none. Without a title, the header is initially hidden. */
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
