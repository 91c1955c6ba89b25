import { lazy, Suspense, useState } from 'react';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { navigate } from '@/core/navigation/service';
import { configuration } from '@/platform/configuration';
import { useLoadAhead } from '@/ui/useLoadAhead';
import { AccessibilityList } from './AccessibilityList';
import { useMiscOptions } from './useMiscOptions';

// The list scrolls inside a drawer, with the gesture library that nothing else on these screens needs.
const loadLanguages = async () => ({
  default: (await import('./LanguageFlatList')).LanguageFlatList,
});
const LanguageFlatList = lazy(loadLanguages);

/** What the phone's drawer and the tablet's popover show: the entries, and behind one of them the languages. */
export function useMiscMenu(dismiss: () => void) {
  const { help, accessibility } = useMiscOptions();
  useLoadAhead(loadLanguages);
  const [isChoosingLanguage, setIsChoosingLanguage] = useState(false);

  function openPage(title: string, uri: string) {
    dismiss();
    delayVisualFeedback(() => navigate('AccessibilityWebScreen', { title, uri }));
  }

  return {
    isChoosingLanguage,
    showEntries: () => setIsChoosingLanguage(false),
    content: isChoosingLanguage ? (
      <Suspense>
        <LanguageFlatList />
      </Suspense>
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
