import { useEffect, useState } from 'react';
import { areFontsReady, loadFonts } from '@/platform/fonts';

/** False until the first screens can be drawn in their fonts. On a phone they always can. */
export function useQuarnelFonts(): boolean {
  const [areReady, setAreReady] = useState(areFontsReady);
  useEffect(() => {
    if (!areReady) void loadFonts().then(() => setAreReady(true));
  }, [areReady]);
  return areReady;
}
