import { lazy, Suspense } from 'react';
import { startParameters } from '@/platform/startParameters';
import { useQuarnelFonts } from '@/ui/fonts';
import { AppContainer, providerProps } from './AppContainer';

const galleries = {
  kit: lazy(async () => ({ default: (await import('@/ui/gallery/Gallery')).Gallery })),
  rows: lazy(async () => ({ default: (await import('@/ui/gallery/Rows')).Rows })),
  webView: lazy(async () => ({
    default: (await import('@/ui/webView/WebViewGallery')).WebViewGallery,
  })),
};

/** Parts of the app by themselves, in a development build: "?gallery=webView". */
export function Gallery() {
  const Parts = galleries[startParameters.gallery as keyof typeof galleries];
  if (!useQuarnelFonts()) return null;

  return (
    <AppContainer {...providerProps}>
      <Suspense fallback={null}>{Parts && <Parts />}</Suspense>
    </AppContainer>
  );
}
