import { useEffect, useState } from 'react';
import { useDashboardContext } from '../DashboardProvider';

/** Returns the text in the search field, and the query. The query changes only once the user stops typing. */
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
