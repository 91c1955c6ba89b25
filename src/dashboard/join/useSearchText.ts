import { useEffect, useState } from 'react';
import { useDashboardContext } from '../DashboardProvider';

/** Returns the search field's text, and the query, which follows the text when the user stops typing or submits it. */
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
