import type { ComponentType } from 'react';
import { startParameters } from '@/platform/startParameters';
import { useQuarnelFonts } from '@/ui/fonts';
import { lazyView } from '@/ui/lazyView';
import { AppContainer, providerProps } from './AppContainer';

// Written out, not as `isDevelopmentBuild`: so the bundler knows the answer, and a product build holds no gallery.
const galleries: Record<string, ComponentType> = process.env.EXPO_PUBLIC_GATEWAY
  ? {
      kit: lazyView(() => import('@/ui/gallery/Gallery'), 'Gallery'),
      cards: lazyView(() => import('@/ui/gallery/BareCards'), 'BareCards'),
      rows: lazyView(() => import('@/ui/gallery/Rows'), 'Rows'),
      webView: lazyView(() => import('@/ui/gallery/WebPage'), 'WebPage'),
    }
  : {};

/** Parts of the app by themselves, in a development build: "?gallery=webView". */
export function Gallery() {
  const Parts = galleries[startParameters.gallery ?? ''];
  if (!useQuarnelFonts()) return null;

  return <AppContainer {...providerProps}>{Parts && <Parts />}</AppContainer>;
}
