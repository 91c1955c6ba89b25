import type { ComponentType } from 'react';
import { startParameters } from '@/platform/startParameters';
import { useQuarnelFonts } from '@/ui/useQuarnelFonts';
import { lazyView } from '@/ui/lazyView';
import { AppContainer, providerProps } from './AppContainer';

// Read the variable here instead of `isDevelopmentBuild` so that the bundler can leave the gallery out of production
// builds.
const galleries: Record<string, ComponentType> = process.env.EXPO_PUBLIC_GATEWAY
  ? {
      kit: lazyView(() => import('@/ui/gallery/KitGallery'), 'KitGallery'),
      cards: lazyView(() => import('@/ui/gallery/PlainCardList'), 'PlainCardList'),
      rows: lazyView(() => import('@/ui/gallery/RowBenchmark'), 'RowBenchmark'),
      webView: lazyView(() => import('@/ui/gallery/WebViewDemo'), 'WebViewDemo'),
    }
  : {};

/** Shows individual parts of the app in a development build, for example with "?gallery=webView". */
export function Gallery() {
  const Parts = galleries[startParameters.gallery ?? ''];
  if (!useQuarnelFonts()) return null;

  return <AppContainer {...providerProps}>{Parts && <Parts />}</AppContainer>;
}
