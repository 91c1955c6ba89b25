import { useState } from 'react';
import { useQuarnelFonts } from '@/ui/useQuarnelFonts';
import { lazyView } from '@/ui/lazyView';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { providerProps, ShareContainer } from './AppContainer';

const ShareNavigator = lazyView(() => import('@/shareExtension/ShareNavigator'), 'ShareNavigator');

/** The root component that opens when another app shares something with Corkel. */
export function ShareApp() {
  // Load the code and the fonts while the stored state is being restored.
  useState(() => void ShareNavigator.preloadCode().catch(() => {})); // `ShareNavigator` itself shows the error
  useQuarnelFonts();

  return (
    <ShareContainer {...providerProps}>
      <TailwindContainer>
        <ShareNavigator />
      </TailwindContainer>
    </ShareContainer>
  );
}
