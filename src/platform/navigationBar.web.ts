import { useEffect, useState } from 'react';
import { drawButtons } from './playedPhone';

type Style = 'dark' | 'light';

const styles = new Map<object, Style>();
const showLast = () => drawButtons([...styles.values()].at(-1));

/** As on a device, the one that was mounted last decides. */
export function NavigationBar({ style }: { style: Style }) {
  const [key] = useState({});
  useEffect(() => {
    styles.set(key, style);
    showLast();
  }, [key, style]);
  useEffect(
    () => () => {
      styles.delete(key);
      showLast();
    },
    [key],
  );
  return null;
}
