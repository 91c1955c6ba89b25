import { useEffect, useState } from 'react';
import { setNavigationButtonStyle } from './simulatedPhone';

type Style = 'dark' | 'light';

const styles = new Map<object, Style>();
const applyLastStyle = () => setNavigationButtonStyle([...styles.values()].at(-1));

/** As on Android, the component that was mounted last sets the style. */
export function NavigationBar({ style }: { style: Style }) {
  const [key] = useState({});
  useEffect(() => {
    styles.set(key, style);
    applyLastStyle();
  }, [key, style]);
  useEffect(
    () => () => {
      styles.delete(key);
      applyLastStyle();
    },
    [key],
  );
  return null;
}
