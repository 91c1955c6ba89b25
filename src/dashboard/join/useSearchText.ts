import { useEffect, useState } from 'react';
import { useDashboardContext } from '../DashboardProvider';

/** The text in the search field, and the one that is searched for: it follows when the typing stops. */
export function useSearchText() {
  const text = useDashboardContext(({ activeScreen }) => activeScreen.data ?? '');
  const name = useDashboardContext(({ activeScreen }) => activeScreen.name);
  const setActiveScreen = useDashboardContext((state) => state.setActiveScreen);
  const [query, setQuery] = useState(text);

  useEffect(() => {
    const timer = setTimeout(() => setQuery(text), 500);
    return () => clearTimeout(timer);
  }, [text]);

  return {
    text,
    query,
    setText: (data: string) => setActiveScreen({ name, data }),
    searchNow: () => setQuery(text),
    clearText: () => setActiveScreen({ name: 'SearchScreen', data: '' }),
  };
}
