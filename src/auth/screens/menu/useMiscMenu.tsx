import { useState } from 'react';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { navigate } from '@/core/navigation/service';
import { configuration } from '@/platform/configuration';
import { lazyView } from '@/ui/lazyView';
import { usePreload } from '@/ui/usePreload';
import { AccessibilityList } from './AccessibilityList';
import { useMiscOptions } from './useMiscOptions';

// Loaded separately so that the sign-in screens can open before the gesture library has loaded. Only this list needs
// it.
const LanguageFlatList = lazyView(() => import('./LanguageFlatList'), 'LanguageFlatList');

/**
 * Returns the content of the "More" menu: either its entries or the list of languages. Phones show it in a drawer, and
 * tablets in a popover.
 */
export function useMiscMenu(dismiss: () => void) {
  const { help, accessibility } = useMiscOptions();
  usePreload(LanguageFlatList);
  const [isChoosingLanguage, setIsChoosingLanguage] = useState(false);

  function openPage(title: string, uri: string) {
    dismiss();
    delayVisualFeedback(() => navigate('AccessibilityWebScreen', { title, uri }));
  }

  return {
    isChoosingLanguage,
    showEntries: () => setIsChoosingLanguage(false),
    content: isChoosingLanguage ? (
      <LanguageFlatList />
    ) : (
      <AccessibilityList
        onPressHelp={() => openPage(help, `${configuration.helpUrl}/l/en`)}
        onPressAccessibility={() =>
          openPage(accessibility, `https://${configuration.rootHost}/about/accessibility`)
        }
        onPressLanguage={() => setIsChoosingLanguage(true)}
      />
    ),
  };
}
