import { useState } from 'react';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { navigate } from '@/core/navigation/service';
import { configuration } from '@/platform/configuration';
import { lazyView } from '@/ui/lazyView';
import { useLoadAhead } from '@/ui/useLoadAhead';
import { AccessibilityList } from './AccessibilityList';
import { useMiscOptions } from './useMiscOptions';

// The list scrolls inside a drawer, with the gesture library that nothing else on these screens needs.
const LanguageFlatList = lazyView(() => import('./LanguageFlatList'), 'LanguageFlatList');

/** What the phone's drawer and the tablet's popover show: the entries, and behind one of them the languages. */
export function useMiscMenu(dismiss: () => void) {
  const { help, accessibility } = useMiscOptions();
  useLoadAhead(LanguageFlatList);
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
