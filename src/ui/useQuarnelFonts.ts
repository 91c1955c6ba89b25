import { useEffect, useState } from 'react';
import { areFontsReady, loadFonts } from '@/platform/fonts';

/** Returns false until the fonts for the app's first screens have loaded. On iOS and Android, they are always ready. */
export function useQuarnelFonts(): boolean {
  const [areReady, setAreReady] = useState(areFontsReady);
  useEffect(() => {
    if (!areReady) void loadFonts().then(() => setAreReady(true));
  }, [areReady]);
  return areReady;
}
