import { useState } from 'react';
import { useQuarnelFonts } from '@/ui/fonts';
import { lazyView } from '@/ui/lazyView';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { providerProps, ShareContainer } from './AppContainer';

const ShareNavigator = lazyView(() => import('@/share_extension/ShareNavigator'), 'ShareNavigator');

/** What opens when another app shares something with this one. */
export function ShareApp() {
  // Its code and its fonts come while the stored state does.
  useState(() => void ShareNavigator.fetch().catch(() => {})); // the view itself says so
  useQuarnelFonts();

  return (
    <ShareContainer {...providerProps}>
      <TailwindContainer>
        <ShareNavigator />
      </TailwindContainer>
    </ShareContainer>
  );
}
